const keyOf = (name: string) => `secrets/${name}`;

// A browser has no key store. This one serves development only. It forgets at once: a page that is reloaded right
// after the sign-out must not find the token.
export const secureStore = {
  get: async (name: string): Promise<string | null> => localStorage.getItem(keyOf(name)),
  set: async (name: string, secret: string): Promise<void> =>
    localStorage.setItem(keyOf(name), secret),
  delete: async (name: string): Promise<void> => localStorage.removeItem(keyOf(name)),
};
