import { createStore, del, get, keys, set } from 'idb-keyval';

const database = createStore('corkel', 'texts');

/** Stores text of any size in IndexedDB. Files and values are separate, so they can use the same names. */
export const createBrowserStore = (kind: 'files' | 'values') => ({
  get: async (name: string): Promise<string | null> =>
    (await get<string>(`${kind}/${name}`, database)) ?? null,
  set: (name: string, text: string): Promise<void> => set(`${kind}/${name}`, text, database),
  delete: (name: string): Promise<void> => del(`${kind}/${name}`, database),
  names: async (): Promise<string[]> => {
    const all = await keys<string>(database);
    return all.filter((key) => key.startsWith(`${kind}/`)).map((key) => key.slice(kind.length + 1));
  },
});
