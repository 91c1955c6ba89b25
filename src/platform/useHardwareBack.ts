import { useEffect, useLayoutEffect, useRef } from 'react';
import { addBackListener } from './hardwareBack';

/**
 * Answers the back button while the view is there; false leaves the press to whoever is beneath. Another `turn` puts it
 * above all that have come since.
 */
export function useHardwareBack(listener: () => boolean, turn?: unknown) {
  const latest = useRef(listener);
  useEffect(() => void (latest.current = listener));
  // A press may follow at once on what a person sees, before other effects have run.
  useLayoutEffect(() => addBackListener(() => latest.current()), [turn]);
}
