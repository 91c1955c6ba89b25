import { create } from 'zustand';
import { persist } from 'zustand/middleware';
import { startParameters } from '@/platform/startParameters';
import { flag, record, recordOf } from '@/records/readers';
import { persistedStorage } from '../store/persistedStorage';

type Overrides = Record<string, boolean>;

type OverrideStore = {
  capabilities: Overrides;
  /** From the start parameters of a development build: they count until changed, and are not kept. */
  ofThisRun: Overrides;
  setCapability: (name: string, value: boolean) => void;
  unsetCapability: (name: string) => void;
};

/** What a developer decided for this device, whatever the flags' defaults say. */
export const CapabilityOverrideStore = create<OverrideStore>()(
  persist(
    (set) => ({
      capabilities: {},
      ofThisRun: startParameters.capabilities ?? {},
      setCapability: (name, value) =>
        set(({ capabilities, ofThisRun }) => ({
          capabilities: { ...capabilities, [name]: value },
          ofThisRun: without(ofThisRun, name),
        })),
      unsetCapability: (name) =>
        set(({ capabilities, ofThisRun }) => ({
          capabilities: without(capabilities, name),
          ofThisRun: without(ofThisRun, name),
        })),
    }),
    {
      name: '@corkel/main-app:capabilities',
      version: 2,
      partialize: ({ capabilities }) => ({ capabilities }),
      // What an older version stored is worth nothing to this one.
      migrate: () => ({ capabilities: {} }),
      storage: persistedStorage(record({ capabilities: recordOf(flag) })),
    },
  ),
);

function without(overrides: Overrides, name: string): Overrides {
  const { [name]: _removed, ...others } = overrides;
  return others;
}

export const overrideOf = (store: OverrideStore, name: string): boolean | undefined =>
  store.ofThisRun[name] ?? store.capabilities[name];
