import { useEffect } from 'react';
import { measure, scrollTo, useFrameCallback } from 'react-native-reanimated';
import { useLocale } from '@/i18n/IntlProvider';
import type { PostDrag } from './usePostDrag';
import type { TrackedScrollView } from './useTrackedScrollView';

/**
 * In points. The view scrolls while the finger is closer to an edge than this, and scrolls faster the closer it gets.
 */
const edgeSize = 64;
/** In points per millisecond. */
const maxScrollSpeed = 0.8;

type DragScrollOptions = {
  view: TrackedScrollView;
  isHorizontal: boolean;
  drag: PostDrag;
  /**
   * Called in each frame with the finger's distance from the start of the content. Return false if the finger is
   * outside the list so that the list doesn't scroll.
   */
  onMove?: (distance: number) => boolean;
};

/** Scrolls a view while a post is dragged near one of its edges. */
export function useAnimatedDragScroll(options: DragScrollOptions) {
  const { isHorizontal, drag, onMove } = options;
  const { scrollView, scrollOffset } = options.view;
  const { activeDragItem, dragOffset } = drag;
  const { rtl } = useLocale();
  const isDragging = activeDragItem !== null;

  const frames = useFrameCallback(({ timeSincePreviousFrame }) => {
    const bounds = measure(scrollView);
    if (!bounds) return;
    const { absoluteX, absoluteY } = dragOffset.get();
    const fromLeft = absoluteX - bounds.pageX;
    const fromStart = rtl ? bounds.width - fromLeft : fromLeft;
    const position = isHorizontal ? fromStart : absoluteY - bounds.pageY;
    const length = isHorizontal ? bounds.width : bounds.height;
    const offset = scrollOffset.get();
    if (onMove && !onMove(offset + position)) return;

    const relativeSpeed =
      Math.max(0, 1 - position / edgeSize) - Math.max(0, 1 - (length - position) / edgeSize);
    if (relativeSpeed === 0) return;
    const speed = Math.max(-1, Math.min(1, relativeSpeed)) * maxScrollSpeed;
    const nextOffset = Math.max(0, offset - speed * (timeSincePreviousFrame ?? 0));
    scrollTo(scrollView, isHorizontal ? nextOffset : 0, isHorizontal ? 0 : nextOffset, false);
  }, false);

  useEffect(() => {
    frames.setActive(isDragging);
    return () => frames.setActive(false);
  }, [isDragging, frames]);
}
