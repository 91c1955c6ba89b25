const getKey = (name: string) => `secrets/${name}`;

// Browsers have no secure storage, so this one is only for development. It deletes synchronously, because the token
// must be gone if the page is reloaded right after signing out.
export const secureStore = {
  get: async (name: string): Promise<string | null> => localStorage.getItem(getKey(name)),
  set: async (name: string, secret: string): Promise<void> =>
    localStorage.setItem(getKey(name), secret),
  delete: async (name: string): Promise<void> => localStorage.removeItem(getKey(name)),
};
