import { Directory, File, Paths } from 'expo-file-system';
import { requireOptionalNativeModule } from 'expo-modules-core';

const appGroup = requireOptionalNativeModule<{ GROUP_ID?: string }>('RNSettings')?.GROUP_ID;

// On iOS, the share extension is a separate process. Use the app group's folder, because the extension and the app can
// both access it.
const root = (appGroup && Paths.appleSharedContainers[appGroup]) || Paths.document;

/** Returns the file that new content is written to. Once this file is complete, it replaces the old one. */
const getNewFile = (path: string) => new File(root, `${path}.new`);

export const fileStore = {
  list: async (folder: string): Promise<string[]> => {
    const directory = new Directory(root, folder);
    return directory.exists ? directory.list().map((entry) => entry.name) : [];
  },
  read: async (path: string): Promise<string | null> => {
    const file = new File(root, path);
    const newFile = getNewFile(path);
    // Android deletes the old file before it renames the new one. If the app was killed in between, rename the new one
    // now.
    if (!file.exists && newFile.exists) await newFile.move(file);
    return file.exists ? file.text() : null;
  },
  write: async (path: string, text: string): Promise<void> => {
    // Keep the old file until the new one is complete.
    const newFile = getNewFile(path);
    newFile.create({ intermediates: true, overwrite: true });
    newFile.write(text);
    await newFile.move(new File(root, path), { overwrite: true });
  },
  delete: async (path: string): Promise<void> => {
    for (const file of [new File(root, path), getNewFile(path)]) if (file.exists) file.delete();
  },
};
