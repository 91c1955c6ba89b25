import { create } from 'zustand';
import { persist } from 'zustand/middleware';
import { startParameters } from '@/platform/startParameters';
import { flag, objectWith, recordOf } from '@/records/parsers';
import { persistedStorage } from '../store/persistedStorage';

type Overrides = Record<string, boolean>;

type OverrideStore = {
  capabilities: Overrides;
  /** Flags from the start parameters of a development build. They aren't stored on the device. */
  fromStartParameters: Overrides;
  setCapability: (name: string, value: boolean) => void;
  unsetCapability: (name: string) => void;
};

/** The flags that a developer has turned on or off on this device. They take precedence over the defaults. */
export const CapabilityOverrideStore = create<OverrideStore>()(
  persist(
    (set) => ({
      capabilities: {},
      fromStartParameters: startParameters.capabilities ?? {},
      setCapability: (name, value) =>
        set(({ capabilities, fromStartParameters }) => ({
          capabilities: { ...capabilities, [name]: value },
          fromStartParameters: without(fromStartParameters, name),
        })),
      unsetCapability: (name) =>
        set(({ capabilities, fromStartParameters }) => ({
          capabilities: without(capabilities, name),
          fromStartParameters: without(fromStartParameters, name),
        })),
    }),
    {
      name: '@corkel/main-app:capabilities',
      version: 2,
      partialize: ({ capabilities }) => ({ capabilities }),
      // Discard the overrides that an older version of the app stored.
      migrate: () => ({ capabilities: {} }),
      storage: persistedStorage(objectWith({ capabilities: recordOf(flag) })),
    },
  ),
);

function without(overrides: Overrides, name: string): Overrides {
  const { [name]: _removed, ...others } = overrides;
  return others;
}

export const overrideOf = (store: OverrideStore, name: string): boolean | undefined =>
  store.fromStartParameters[name] ?? store.capabilities[name];
