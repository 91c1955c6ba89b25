import Storage from 'expo-sqlite/kv-store';

/** Texts that outlive the app, of any size, by key. */
export const keyValueStore = {
  getItem: (key: string): Promise<string | null> => Storage.getItem(key),
  setItem: (key: string, text: string): Promise<void> => Storage.setItem(key, text),
  removeItem: async (key: string): Promise<void> => void (await Storage.removeItem(key)),
  getNames: (): Promise<string[]> => Storage.getAllKeys(),
};
