import { useEffect, useState } from 'react';
import type { Wish } from '@/records/Wish';

/** How long card animations stay enabled after a change, in milliseconds. All of them end within this time. */
const animationDuration = 600;

type ShownPosts = { wishes: readonly Wish[]; isDragging: boolean; isAnimated: boolean };

/**
 * Returns the posts to render, and whether to animate their cards. Cards are animated only briefly after a change,
 * because scrolling also adds and removes cards, and those must not be animated. A changed list is returned one render
 * later, because a card must have its exit animation before it is removed.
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
