import { useEffect } from 'react';

/**
 * For a part whose code is loaded when it is first needed: fetches it before that, once the app's first screen
 * has come to rest. So it opens without a pause, and in a browser also after the connection was lost.
 */
export function useLoadAhead({ fetch }: { fetch: () => Promise<unknown> }) {
  useEffect(() => {
    const timer = setTimeout(() => {
      fetch().catch(() => {}); // whoever needs it tries again
    }, 3000);
    return () => clearTimeout(timer);
  }, [fetch]);
}
