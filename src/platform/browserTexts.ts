import { createStore, del, get, keys, set } from 'idb-keyval';

const database = createStore('corkel', 'texts');

/** Texts of any size that outlive the page, by name. Each kind has its own names. */
export const browserTexts = (kind: 'files' | 'values') => ({
  get: async (name: string): Promise<string | null> =>
    (await get<string>(`${kind}/${name}`, database)) ?? null,
  set: (name: string, text: string): Promise<void> => set(`${kind}/${name}`, text, database),
  delete: (name: string): Promise<void> => del(`${kind}/${name}`, database),
  names: async (): Promise<string[]> => {
    const all = await keys<string>(database);
    return all.filter((key) => key.startsWith(`${kind}/`)).map((key) => key.slice(kind.length + 1));
  },
});
