import { createJSONStorage, type PersistStorage } from 'zustand/middleware';
import { keyValueStore } from '@/platform/keyValueStore';
import type { Parser } from '@/records/parsers';

/**
 * Creates the storage for a small store, which saves `{state, version}` as JSON under the store's own key. `parse`
 * drops invalid values, which then start with their defaults.
 */
export function persistedStorage<State>(parse: Parser<Partial<State>>): PersistStorage<State> {
  const storage = createJSONStorage<State>(() => keyValueStore) as PersistStorage<State>;
  return {
    ...storage,
    getItem: async (name) => {
      const stored = await storage.getItem(name);
      return stored && { ...stored, state: (parse(stored.state) ?? {}) as State };
    },
    setItem: async (name, value) => {
      try {
        await storage.setItem(name, value);
      } catch {
        // The device is full, so the state is lost when the app closes.
      }
    },
  };
}
