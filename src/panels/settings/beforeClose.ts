import { createContext, useContext, useEffect, useEffectEvent } from 'react';

/** The functions to call before the settings close. `useBeforeClose` adds and removes them. */
export const BeforeCloseContext = createContext(new Set<() => void>());

/**
 * Calls `callback` before the settings close. Text fields use this to save their text, because on iOS and Android they
 * don't lose focus when the settings close.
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
