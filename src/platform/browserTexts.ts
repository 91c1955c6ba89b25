import { createStore, get, keys, promisifyRequest } from 'idb-keyval';

const database = createStore('corkel', 'texts');

/** Committed at once: what still waits for the page when it closes is lost. */
const write = (change: (texts: IDBObjectStore) => void): Promise<void> =>
  database('readwrite', (texts) => {
    change(texts);
    texts.transaction.commit();
    return promisifyRequest(texts.transaction);
  });

/** Texts of any size that outlive the page, by name. Each kind has its own names. */
export const browserTexts = (kind: 'files' | 'secrets' | 'values') => ({
  get: async (name: string): Promise<string | null> =>
    (await get<string>(`${kind}/${name}`, database)) ?? null,
  set: (name: string, text: string): Promise<void> =>
    write((texts) => texts.put(text, `${kind}/${name}`)),
  delete: (name: string): Promise<void> => write((texts) => texts.delete(`${kind}/${name}`)),
  names: async (): Promise<string[]> => {
    const all = await keys<string>(database);
    return all.filter((key) => key.startsWith(`${kind}/`)).map((key) => key.slice(kind.length + 1));
  },
});
