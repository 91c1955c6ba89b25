import { useEffect } from 'react';
import { keepAwakeDuring } from '@/platform/keepAwakeDuring';

/** Keeps the screen on while mounted, for example during a slideshow. */
export function KeepAwake() {
  useEffect(() => {
    let end = () => {};
    void keepAwakeDuring(new Promise<void>((resolve) => (end = resolve)));
    return () => end();
  }, []);
  return null;
}
