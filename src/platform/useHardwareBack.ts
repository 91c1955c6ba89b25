import { useEffect, useLayoutEffect, useRef } from 'react';
import { addBackListener } from './hardwareBack';

/**
 * Handles the back button while the component is mounted. If the listener returns false, the one added before it is
 * called next. When `key` changes, the listener counts as newly added, and is called first.
 */
export function useHardwareBack(listener: () => boolean, key?: unknown) {
  const latest = useRef(listener);
  useEffect(() => void (latest.current = listener));
  // A layout effect, because the user can press the button before other effects have run.
  useLayoutEffect(() => addBackListener(() => latest.current()), [key]);
}
