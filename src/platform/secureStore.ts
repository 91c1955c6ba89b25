import { deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';

type Writing = { secret: string; done: Promise<void> };

/** By name. The app's state brings the same token with every save, and Android takes its time to encrypt. */
const lastWritings = new Map<string, Writing>();

/** Small secrets, in the system's own key store. */
export const secureStore = {
  get: (name: string): Promise<string | null> => getItemAsync(name),
  set(name: string, secret: string): Promise<void> {
    const last = lastWritings.get(name);
    if (last?.secret === secret) return last.done;
    const done = setItemAsync(name, secret);
    lastWritings.set(name, { secret, done });
    done.catch(() => lastWritings.delete(name));
    return done;
  },
  delete(name: string): Promise<void> {
    lastWritings.delete(name);
    return deleteItemAsync(name);
  },
};
