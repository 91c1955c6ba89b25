export type RefusedToken = { address: string; authorization: string };
type Listener = (refused: RefusedToken) => void;

const listeners = new Set<Listener>();

/**
 * Calls the listener for each request whose token the service refused. The token may still be valid for other requests.
 */
export function onTokenRefused(listener: Listener) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export const reportTokenRefusal = (refused: RefusedToken) =>
  listeners.forEach((listener) => listener(refused));
