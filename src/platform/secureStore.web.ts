import { createStore, del, get, set } from 'idb-keyval';

// A browser has no key store. This one serves development only and keeps secrets apart from files.
const database = createStore('corkel-secrets', 'secrets');

export const secureStore = {
  get: async (name: string): Promise<string | null> => (await get<string>(name, database)) ?? null,
  set: (name: string, secret: string): Promise<void> => set(name, secret, database),
  delete: (name: string): Promise<void> => del(name, database),
};
