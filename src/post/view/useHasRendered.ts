import { useEffect, useState } from 'react';

/** Returns true once the view is visible. Use it to delay content that is slow to create and not visible at first. */
export function useHasRendered() {
  const [hasRendered, setHasRendered] = useState(false);
  useEffect(() => {
    // The first callback runs before the view is visible on the screen, so wait for the second.
    let frame = requestAnimationFrame(() => {
      frame = requestAnimationFrame(() => setHasRendered(true));
    });
    return () => cancelAnimationFrame(frame);
  }, []);
  return hasRendered;
}
