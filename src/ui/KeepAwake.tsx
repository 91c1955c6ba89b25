import { useEffect } from 'react';
import { keepAwakeDuring } from '@/platform/keepAwakeDuring';

/** Keeps the screen on while mounted, for content that a class watches without touching the device. */
export function KeepAwake() {
  useEffect(() => {
    let end = () => {};
    void keepAwakeDuring(new Promise<void>((resolve) => (end = resolve)));
    return () => end();
  }, []);
  return null;
}
