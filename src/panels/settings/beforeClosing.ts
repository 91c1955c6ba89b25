import { createContext, useContext, useEffect, useEffectEvent } from 'react';

/** What is still to be done when somebody closes the settings. */
export const BeforeClosingContext = createContext(new Set<() => void>());

/** A device takes the focus from no field before its window goes: what was typed there would be lost. */
export function useBeforeClosing(act: () => void) {
  const steps = useContext(BeforeClosingContext);
  const step = useEffectEvent(act);
  useEffect(() => {
    const run = () => step();
    steps.add(run);
    return () => void steps.delete(run);
  }, [steps]);
}
