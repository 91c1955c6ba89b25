import { createJSONStorage, type PersistStorage } from 'zustand/middleware';
import { keyValueStore } from '@/platform/keyValueStore';
import type { Reader } from '@/records/readers';

/**
 * Where small stores keep their state: JSON text of {state, version} under the store's own key. `read` leaves out what
 * the store cannot use, which then begins afresh.
 */
export function persistedStorage<State>(read: Reader<Partial<State>>): PersistStorage<State> {
  const storage = createJSONStorage<State>(() => keyValueStore) as PersistStorage<State>;
  return {
    ...storage,
    getItem: async (name) => {
      const stored = await storage.getItem(name);
      return stored && { ...stored, state: (read(stored.state) ?? {}) as State };
    },
    setItem: async (name, value) => {
      try {
        await storage.setItem(name, value);
      } catch {
        // The device has no room left: what was chosen lasts for this run.
      }
    },
  };
}
