import { Directory, File, Paths } from 'expo-file-system';
import { requireOptionalNativeModule } from 'expo-modules-core';

const appGroup = requireOptionalNativeModule<{ GROUP_ID?: string }>('RNSettings')?.GROUP_ID;

// On iOS the share extension is a program of its own: only the app group's folder is open to both.
const home = (appGroup && Paths.appleSharedContainers[appGroup]) || Paths.document;

/** Where a text is written before it takes the place of the old one. */
const freshFile = (path: string) => new File(home, `${path}.new`);

/** Whole text files in folders of the app's own. */
export const fileStore = {
  list: async (folder: string): Promise<string[]> => {
    const directory = new Directory(home, folder);
    return directory.exists ? directory.list().map((entry) => entry.name) : [];
  },
  read: async (path: string): Promise<string | null> => {
    const file = new File(home, path);
    const fresh = freshFile(path);
    // Android deletes the old file before it renames the new one, and has ended the app in between.
    if (!file.exists && fresh.exists) await fresh.move(file);
    return file.exists ? file.text() : null;
  },
  write: async (path: string, text: string): Promise<void> => {
    // The old content stays until the new one is complete.
    const fresh = freshFile(path);
    fresh.create({ intermediates: true, overwrite: true });
    fresh.write(text);
    await fresh.move(new File(home, path), { overwrite: true });
  },
  delete: async (path: string): Promise<void> => {
    for (const file of [new File(home, path), freshFile(path)]) if (file.exists) file.delete();
  },
};
