import { browserTexts } from './browserTexts';

const files = browserTexts('files');

export const fileStore = {
  list: async (folder: string): Promise<string[]> => {
    const paths = await files.names();
    return paths
      .filter((path) => path.startsWith(`${folder}/`))
      .map((path) => path.slice(folder.length + 1));
  },
  exists: async (path: string): Promise<boolean> => (await files.get(path)) !== null,
  read: async (path: string): Promise<string> => {
    const text = await files.get(path);
    if (text === null) throw new Error(`No file ${path}`);
    return text;
  },
  write: files.set,
  delete: files.delete,
};
