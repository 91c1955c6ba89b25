import { createJSONStorage, type PersistStorage } from 'zustand/middleware';
import { keyValueStore } from '@/platform/keyValueStore';

/** Where small stores keep their state: JSON text of {state, version} under the store's own key. */
export const persistedStorage = <State>() =>
  createJSONStorage<State>(() => keyValueStore) as PersistStorage<State>;
