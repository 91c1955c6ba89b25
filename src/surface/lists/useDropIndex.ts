/*
 * Finds the gap for a dragged post, anew in each frame of the drag. `useAnimatedDragScroll` passes
 * the finger's distance along the content to `onMove`, which sets this list's `separator` and the
 * `target` shared by all lists. `usePostDrag` reads `target` when the gesture ends.
 */
import { useEffect } from 'react';
import type { View } from 'react-native';
import { measure, useSharedValue, type AnimatedRef } from 'react-native-reanimated';
import { COLLAPSED_WISH_HEIGHT, MAX_WISH_WIDTH, WISH_GAP } from './cardSizes';
import { useAnimatedDragScroll } from './useAnimatedDragScroll';
import type { PostDrag } from './usePostDrag';
import type { TrackedScrollView } from './useTrackedScrollView';

type DropIndexOptions = {
  list: TrackedScrollView;
  listKey: string;
  count: number;
  isHorizontal: boolean;
  drag: PostDrag;
  /** The area that accepts a dropped post: the list with its header. */
  area: AnimatedRef<View>;
};

/** Returns the index of the gap nearest to the finger while a post is dragged over the list, otherwise -1. */
export function useDropIndex(options: DropIndexOptions) {
  const { listKey, count, isHorizontal, drag, area, list } = options;
  const { activeDragItem, dragOffset, target } = drag;
  const isDragging = activeDragItem !== null;
  const separator = useSharedValue(-1);
  const length = isHorizontal ? MAX_WISH_WIDTH : COLLAPSED_WISH_HEIGHT;

  useAnimatedDragScroll({
    view: list,
    isHorizontal,
    drag,
    onMove: (distance) => {
      'worklet';
      const bounds = measure(area);
      const { absoluteX, absoluteY, hasMoved } = dragOffset.get();
      const isOver =
        hasMoved &&
        bounds !== null &&
        (isHorizontal
          ? absoluteY >= bounds.pageY && absoluteY < bounds.pageY + bounds.height
          : absoluteX >= bounds.pageX && absoluteX < bounds.pageX + bounds.width);
      if (isOver) {
        // The gap changes at the middle of a card. In a column, card 1 spans 116 to 200: distance
        // 157 gives floor(199 / 100) = 1, and 158 gives 2.
        const gap = Math.floor((distance + length / 2) / (length + WISH_GAP));
        separator.set(Math.min(Math.max(gap, 0), count));
        target.set({ listKey, separator: separator.get() });
      } else {
        separator.set(-1);
        // Another list may have set the target already, so clear it only if it is this list's.
        if (target.get()?.listKey === listKey) target.set(null);
      }
      return isOver;
    },
  });

  useEffect(() => {
    // `onMove` no longer runs after the drag, so the last gap must be reset here.
    if (!isDragging) separator.set(-1);
  }, [isDragging, separator]);
  return separator;
}
