import type { AppStore } from './state';

let boundStore: AppStore | undefined;

/** Sets the store that `getStore` returns to code outside React. */
export const bindStore = (store: AppStore) => {
  boundStore = store;
};

/** Returns the app's store. Call this only inside functions, because the store doesn't exist while modules load. */
export function getStore(): AppStore {
  if (!boundStore) throw new Error('The store is used before it was created');
  return boundStore;
}
