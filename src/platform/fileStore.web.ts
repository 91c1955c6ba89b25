import { createBrowserStore } from './createBrowserStore';

const files = createBrowserStore('files');

export const fileStore = {
  list: async (folder: string): Promise<string[]> => {
    const paths = await files.names();
    return paths
      .filter((path) => path.startsWith(`${folder}/`))
      .map((path) => path.slice(folder.length + 1));
  },
  read: files.get,
  write: files.set,
  delete: files.delete,
};
