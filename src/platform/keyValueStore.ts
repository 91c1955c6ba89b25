import Storage from 'expo-sqlite/kv-store';
import { createKeyedQueue } from './createKeyedQueue';

/**
 * Runs the operations for a key one after another. The database would run them in parallel, and the earlier of two
 * quick writes could win.
 */
const runInOrder = createKeyedQueue<string>();

export const keyValueStore = {
  // If reading fails, try again. Otherwise, the stored comment drafts would seem to be missing, and the next draft
  // would replace them all.
  getItem: (key: string): Promise<string | null> =>
    runInOrder(key, () => Storage.getItem(key).catch(() => Storage.getItem(key))),
  setItem: (key: string, text: string): Promise<void> =>
    runInOrder(key, () => Storage.setItem(key, text)),
  removeItem: (key: string): Promise<void> => runInOrder(key, () => Storage.removeItem(key)),
  getKeys: (): Promise<string[]> => Storage.getAllKeys(),
};
