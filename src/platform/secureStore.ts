import { deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';

/** Small secrets, in the system's own key store. */
export const secureStore = {
  get: (name: string): Promise<string | null> => getItemAsync(name),
  set: (name: string, secret: string): Promise<void> => setItemAsync(name, secret),
  delete: (name: string): Promise<void> => deleteItemAsync(name),
};
