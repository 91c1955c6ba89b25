const prefix = 'corkel-files/';

// The stored state is small enough for the browser's own storage, which answers at once: a database would keep the
// first screen waiting.
export const fileStore = {
  list: async (folder: string): Promise<string[]> => {
    const start = `${prefix}${folder}/`;
    const keys = Object.keys(localStorage).filter((key) => key.startsWith(start));
    return keys.map((key) => key.slice(start.length));
  },
  exists: async (path: string): Promise<boolean> => localStorage.getItem(prefix + path) !== null,
  read: async (path: string): Promise<string> => {
    const text = localStorage.getItem(prefix + path);
    if (text === null) throw new Error(`No file ${path}`);
    return text;
  },
  write: async (path: string, text: string): Promise<void> =>
    localStorage.setItem(prefix + path, text),
  delete: async (path: string): Promise<void> => localStorage.removeItem(prefix + path),
};
