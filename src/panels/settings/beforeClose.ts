import { createContext, useContext, useEffect, useEffectEvent } from 'react';

/** The functions to call when the user closes the settings. */
export const BeforeCloseContext = createContext(new Set<() => void>());

/**
 * Calls `callback` before the settings close. On iOS and Android, closing doesn't blur a text field, so its text would
 * be lost.
 */
export function useBeforeClose(callback: () => void) {
  const steps = useContext(BeforeCloseContext);
  const step = useEffectEvent(callback);
  useEffect(() => {
    const run = () => step();
    steps.add(run);
    return () => void steps.delete(run);
  }, [steps]);
}
