import { createJSONStorage, type PersistStorage } from 'zustand/middleware';
import { keyValueStore } from '@/platform/keyValueStore';
import type { Parser } from '@/records/parsers';

/** Persists a small store as JSON. `parse` drops invalid values so that the store uses its defaults instead. */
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
        // The device is probably full. The app can continue, but this state is lost when it closes.
      }
    },
  };
}
