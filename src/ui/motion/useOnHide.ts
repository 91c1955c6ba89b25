/*
 * Calls `onHide` when `visible` changes from true to false, but not on mount or unmount.
 */
import { useEffect, useEffectEvent, useRef } from 'react';

export function useOnHide(visible: boolean, onHide?: () => void) {
  const wasVisible = useRef(visible);
  const report = useEffectEvent(() => onHide?.());

  useEffect(() => {
    if (wasVisible.current && !visible) report();
    wasVisible.current = visible;
  }, [visible]);
}
