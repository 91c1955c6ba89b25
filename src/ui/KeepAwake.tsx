import { useEffect } from 'react';
import { useIsScreenFocused } from '@/core/navigation/useIsScreenFocused';
import { keepAwakeDuring } from '@/platform/keepAwakeDuring';

/** Keeps the device's display on, except while another screen covers this one. */
export function KeepAwake() {
  const isFocused = useIsScreenFocused();
  useEffect(() => {
    if (!isFocused) return;
    let end = () => {};
    void keepAwakeDuring(new Promise<void>((resolve) => (end = resolve)));
    return () => end();
  }, [isFocused]);
  return null;
}
