import { useEffect, useState } from 'react';
import type { Wish } from '@/records/Wish';

/** How long the cards need to stop moving, in milliseconds. */
const animationDuration = 600;

type ShownPosts = { wishes: readonly Wish[]; isDragging: boolean; isAnimated: boolean };

/**
 * Returns the posts to render, and whether cards are animated. Animations are switched on one render before the posts
 * change, because a removed card no longer gets new props. They are off while the user scrolls, because scrolling also
 * adds and removes cards.
 */
export function useAnimatedPosts(wishes: readonly Wish[], isDragging: boolean) {
  const [shown, setShown] = useState<ShownPosts>({ wishes, isDragging, isAnimated: false });
  const hasChanged = shown.wishes !== wishes;
  if (isDragging !== shown.isDragging || (isDragging && hasChanged)) {
    setShown({ wishes, isDragging, isAnimated: false });
  } else if (hasChanged && !shown.isAnimated) {
    setShown({ ...shown, isAnimated: true });
  }

  useEffect(() => {
    if (hasChanged) queueMicrotask(() => setShown((current) => ({ ...current, wishes })));
  }, [hasChanged, wishes]);

  useEffect(() => {
    if (!shown.isAnimated) return;
    const end = setTimeout(
      () => setShown((current) => ({ ...current, isAnimated: false })),
      animationDuration,
    );
    return () => clearTimeout(end);
  }, [shown]);

  return { shownWishes: shown.wishes, isAnimated: shown.isAnimated };
}
