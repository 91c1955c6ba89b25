import { Directory, File, Paths } from 'expo-file-system';
import { requireOptionalNativeModule } from 'expo-modules-core';

const appGroup = requireOptionalNativeModule<{ GROUP_ID?: string }>('RNSettings')?.GROUP_ID;

// On iOS the share extension is a program of its own: only the app group's folder is open to both.
const home = (appGroup && Paths.appleSharedContainers[appGroup]) || Paths.document;

/** Whole text files in folders of the app's own. */
export const fileStore = {
  list: async (folder: string): Promise<string[]> => {
    const directory = new Directory(home, folder);
    return directory.exists ? directory.list().map((entry) => entry.name) : [];
  },
  read: async (path: string): Promise<string | null> => {
    const file = new File(home, path);
    return file.exists ? file.text() : null;
  },
  write: async (path: string, text: string): Promise<void> => {
    // The old content stays until the new one is complete.
    const fresh = new File(home, `${path}.new`);
    fresh.create({ intermediates: true, overwrite: true });
    fresh.write(text);
    await fresh.move(new File(home, path), { overwrite: true });
  },
  delete: async (path: string): Promise<void> => {
    const file = new File(home, path);
    if (file.exists) file.delete();
  },
};
