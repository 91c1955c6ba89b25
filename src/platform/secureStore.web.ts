const prefix = 'corkel-secrets/';

// A browser has no key store. This one serves development only and keeps secrets apart from files.
export const secureStore = {
  get: async (name: string): Promise<string | null> => localStorage.getItem(prefix + name),
  set: async (name: string, secret: string): Promise<void> =>
    localStorage.setItem(prefix + name, secret),
  delete: async (name: string): Promise<void> => localStorage.removeItem(prefix + name),
};
