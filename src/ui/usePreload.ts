import { useEffect } from 'react';

/**
 * Loads a lazy component's code shortly after startup so that the component opens without delay and, in browsers, even
 * offline.
 */
export function usePreload({ preloadCode }: { preloadCode: () => Promise<unknown> }) {
  useEffect(() => {
    const timer = setTimeout(() => {
      preloadCode().catch(() => {}); // the component tries again when it renders
    }, 3000);
    return () => clearTimeout(timer);
  }, [preloadCode]);
}
