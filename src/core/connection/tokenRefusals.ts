export type RefusedToken = { address: string; authorization: string };
type Listener = (refused: RefusedToken) => void;

const listeners = new Set<Listener>();

/** Hears of each request whose token the service did not accept. It may be good all the same, but not for that. */
export function onTokenRefused(listener: Listener) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export const reportTokenRefusal = (refused: RefusedToken) =>
  listeners.forEach((listener) => listener(refused));
