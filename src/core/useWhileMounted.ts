import { useEffect, useRef } from 'react';
import { onlyIf } from './whileHere';

/** For a window over a screen: after `await whileMounted(request)` the view that asked is still there. */
export function useWhileMounted() {
  const isMounted = useRef(false);
  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);
  return <Answer>(answer: Promise<Answer>) => onlyIf(() => isMounted.current, answer);
}
