import type { AppStore } from './state';

let boundStore: AppStore | undefined;

/** Hands the store to code that is no view. Called once, where the store is created. */
export const bindStore = (store: AppStore) => {
  boundStore = store;
};

/** The app's one store. For use inside functions: while modules load there is none yet. */
export function getStore(): AppStore {
  if (!boundStore) throw new Error('The store is used before it was created');
  return boundStore;
}
