import { useEffect, useState } from 'react';
import type { Wish } from '@/records/Wish';

/** In milliseconds: until the cards have come to rest. */
const movingTime = 600;

type Shown = { wishes: readonly Wish[]; isDragging: boolean; isMoving: boolean };

/**
 * The posts to draw, and whether cards may move, come and go before the person's eyes. They learn that one drawing
 * before the posts change, since a card that has gone cannot be told any more. Scrolling moves none.
 */
export function useMovingPosts(wishes: readonly Wish[], isDragging: boolean) {
  const [shown, setShown] = useState<Shown>({ wishes, isDragging, isMoving: false });
  const hasChanged = shown.wishes !== wishes;
  if (isDragging !== shown.isDragging || (isDragging && hasChanged)) {
    setShown({ wishes, isDragging, isMoving: false });
  } else if (hasChanged && !shown.isMoving) {
    setShown({ ...shown, isMoving: true });
  }

  useEffect(() => {
    if (hasChanged) queueMicrotask(() => setShown((now) => ({ ...now, wishes })));
  }, [hasChanged, wishes]);

  useEffect(() => {
    if (!shown.isMoving) return;
    const end = setTimeout(() => setShown((now) => ({ ...now, isMoving: false })), movingTime);
    return () => clearTimeout(end);
  }, [shown]);

  return { drawnWishes: shown.wishes, isMoving: shown.isMoving };
}
