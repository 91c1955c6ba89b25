import Storage from 'expo-sqlite/kv-store';
import { createTurns } from './createTurns';

/** By key. The database works on several at once, and the later of two quick writes could be done first. */
const inTurn = createTurns<string>();

/** Texts that outlive the app, of any size, by key. */
export const keyValueStore = {
  getItem: (key: string): Promise<string | null> => inTurn(key, () => Storage.getItem(key)),
  setItem: (key: string, text: string): Promise<void> =>
    inTurn(key, () => Storage.setItem(key, text)),
  removeItem: (key: string): Promise<void> => inTurn(key, () => Storage.removeItem(key)),
  getNames: (): Promise<string[]> => Storage.getAllKeys(),
};
