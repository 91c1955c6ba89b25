import { useCallback, useSyncExternalStore } from 'react';
import type { NativeSurfaceStore } from './NativeSurfaceStore';

/** Whether the store has taken over what the device kept of the board, if anything. */
export function useIsRestored(store: NativeSurfaceStore | null): boolean {
  const subscribe = useCallback(
    (onChange: () => void) => store?.persist.onFinishHydration(onChange) ?? (() => {}),
    [store],
  );
  return useSyncExternalStore(subscribe, () => store?.persist.hasHydrated() ?? false);
}
