import { useEffect } from 'react';
import { keepAwakeDuring } from '@/platform/keepAwakeDuring';

export function KeepAwake() {
  useEffect(() => {
    let end = () => {};
    void keepAwakeDuring(new Promise<void>((resolve) => (end = resolve)));
    return () => end();
  }, []);
  return null;
}
