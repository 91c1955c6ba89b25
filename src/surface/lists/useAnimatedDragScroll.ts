import { useEffect } from 'react';
import { measure, scrollTo, useFrameCallback } from 'react-native-reanimated';
import { useLocale } from '@/i18n/IntlProvider';
import type { PostDrag } from './usePostDrag';
import type { ScrollPlace } from './useScrollPlace';

/** Within this distance from an end, in points, the view scrolls: the nearer the faster. */
const edge = 64;
/** In points for each millisecond. */
const fastest = 0.8;

type DragScrollOptions = {
  place: ScrollPlace;
  isHorizontal: boolean;
  drag: PostDrag;
  /** Told in each frame how far from the start of the content the finger is. False means that it is elsewhere. */
  onMove?: (distance: number) => boolean;
};

/** Scrolls a view while a post is held near one of its ends. */
export function useAnimatedDragScroll(options: DragScrollOptions) {
  const { isHorizontal, drag, onMove } = options;
  const { scrollView, scrollOffset } = options.place;
  const { activeDragItem, dragOffset } = drag;
  const { rtl } = useLocale();
  const isDragging = activeDragItem !== null;

  const frames = useFrameCallback(({ timeSincePreviousFrame }) => {
    const view = measure(scrollView);
    if (!view) return;
    const { absoluteX, absoluteY } = dragOffset.get();
    const fromLeft = absoluteX - view.pageX;
    const fromStart = rtl ? view.width - fromLeft : fromLeft;
    const along = isHorizontal ? fromStart : absoluteY - view.pageY;
    const length = isHorizontal ? view.width : view.height;
    const offset = scrollOffset.get();
    if (onMove && !onMove(offset + along)) return;

    const nearness = Math.max(0, 1 - along / edge) - Math.max(0, 1 - (length - along) / edge);
    if (nearness === 0) return;
    const speed = Math.max(-1, Math.min(1, nearness)) * fastest;
    const next = Math.max(0, offset - speed * (timeSincePreviousFrame ?? 0));
    scrollTo(scrollView, isHorizontal ? next : 0, isHorizontal ? 0 : next, false);
  }, false);

  useEffect(() => {
    frames.setActive(isDragging);
    return () => frames.setActive(false);
  }, [isDragging, frames]);
}
