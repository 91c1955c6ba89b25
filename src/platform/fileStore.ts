import { Directory, File, Paths } from 'expo-file-system';

/** Whole text files in folders of the app's own documents. */
export const fileStore = {
  list: async (folder: string): Promise<string[]> => {
    const directory = new Directory(Paths.document, folder);
    return directory.exists ? directory.list().map((entry) => entry.name) : [];
  },
  exists: async (path: string): Promise<boolean> => new File(Paths.document, path).exists,
  read: (path: string): Promise<string> => new File(Paths.document, path).text(),
  write: async (path: string, text: string): Promise<void> => {
    // The old content stays until the new one is complete.
    const fresh = new File(Paths.document, `${path}.new`);
    fresh.create({ intermediates: true, overwrite: true });
    fresh.write(text);
    await fresh.move(new File(Paths.document, path), { overwrite: true });
  },
  delete: async (path: string): Promise<void> => {
    const file = new File(Paths.document, path);
    if (file.exists) file.delete();
  },
};
