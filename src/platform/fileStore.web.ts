import { createStore, del, get, keys, set } from 'idb-keyval';

const database = createStore('corkel-files', 'files');

export const fileStore = {
  list: async (folder: string): Promise<string[]> => {
    const paths = (await keys<string>(database)).filter((path) => path.startsWith(`${folder}/`));
    return paths.map((path) => path.slice(folder.length + 1));
  },
  exists: async (path: string): Promise<boolean> => (await get(path, database)) !== undefined,
  read: async (path: string): Promise<string> => {
    const text = await get<string>(path, database);
    if (text === undefined) throw new Error(`No file ${path}`);
    return text;
  },
  write: (path: string, text: string): Promise<void> => set(path, text, database),
  delete: (path: string): Promise<void> => del(path, database),
};
