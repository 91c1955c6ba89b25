import { createStore, del, get, set } from 'idb-keyval';

const database = createStore('corkel-values', 'values');

export const keyValueStore = {
  getItem: async (key: string): Promise<string | null> =>
    (await get<string>(key, database)) ?? null,
  setItem: (key: string, text: string): Promise<void> => set(key, text, database),
  removeItem: (key: string): Promise<void> => del(key, database),
};
