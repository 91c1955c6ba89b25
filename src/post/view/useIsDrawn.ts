import { useEffect, useState } from 'react';

/** Turns true once the view is on the screen: what takes long to make and is not seen at first can begin then. */
export function useIsDrawn() {
  const [isDrawn, setIsDrawn] = useState(false);
  useEffect(() => {
    // The first of the two comes before the screen is drawn.
    let frame = requestAnimationFrame(() => {
      frame = requestAnimationFrame(() => setIsDrawn(true));
    });
    return () => cancelAnimationFrame(frame);
  }, []);
  return isDrawn;
}
