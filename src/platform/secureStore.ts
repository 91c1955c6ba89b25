import { deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';

type Write = { secret: string; done: Promise<void> };

/**
 * The last write of each secret. Used to skip unchanged secrets, because the app saves its token with every state
 * change, and encryption is slow on Android.
 */
const lastWrites = new Map<string, Write>();

export const secureStore = {
  get: (name: string): Promise<string | null> => getItemAsync(name),
  set(name: string, secret: string): Promise<void> {
    const last = lastWrites.get(name);
    if (last?.secret === secret) return last.done;
    const done = setItemAsync(name, secret);
    lastWrites.set(name, { secret, done });
    done.catch(() => lastWrites.delete(name));
    return done;
  },
  delete(name: string): Promise<void> {
    lastWrites.delete(name);
    return deleteItemAsync(name);
  },
};
