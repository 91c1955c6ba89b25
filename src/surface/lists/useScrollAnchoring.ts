import { useLayoutEffect, useRef } from 'react';
import type { Wish } from '@/records/Wish';
import type { CardPositions } from './CardPositions';
import { COLLAPSED_WISH_HEIGHT, LIST_PADDING, WISH_GAP } from './cardSizes';
import type { PostDrag } from './usePostDrag';
import { type TrackedScrollView, scrollWhileRendering } from './useTrackedScrollView';

type ScrollAnchoringOptions = {
  wishes: readonly Wish[];
  positions: CardPositions;
  isHorizontal: boolean;
  drag: PostDrag;
  list: TrackedScrollView;
  /** Scrolls the whole board vertically. Used for rows, which can only scroll horizontally themselves. */
  scrollBoardBy: (distance: number) => void;
  /**
   * Called with the new offset immediately after scrolling, because the scroll event arrives only after the next
   * render.
   */
  onScrollTo: (offset: number) => void;
};

/**
 * Adjusts the scroll position so that the visible cards stay in place. The dragged card stays under the finger while
 * all cards shrink or grow, and a row doesn't move when another user adds a post to it.
 */
export function useScrollAnchoring(options: ScrollAnchoringOptions) {
  const { wishes, positions, isHorizontal, drag, list, scrollBoardBy, onScrollTo } = options;
  const { activeDragItem, dragOffset } = drag;
  const latest = useRef({ wishes, positions, activeDragItem });

  useLayoutEffect(() => {
    const previous = latest.current;
    latest.current = { wishes, positions, activeDragItem };
    const offset = list.scrollOffset.get();
    const firstVisibleIndex = previous.positions.indexAt(offset);

    function scrollListTo(position: number) {
      if (position === offset) return;
      const nextOffset = Math.max(0, position);
      scrollWhileRendering(list.scrollView, isHorizontal ? { x: nextOffset } : { y: nextOffset });
      onScrollTo(nextOffset);
    }

    if (previous.activeDragItem === activeDragItem) {
      const firstVisible = previous.wishes[firstVisibleIndex];
      if (!isHorizontal || offset === 0 || previous.wishes === wishes || !firstVisible) return;
      const index = wishes.findIndex(({ id }) => id === firstVisible.id);
      if (index < 0) return;
      scrollListTo(
        offset + positions.startOf(index) - previous.positions.startOf(firstVisibleIndex),
      );
      return;
    }

    const draggedId = (activeDragItem ?? previous.activeDragItem)?.id;
    const index = wishes.findIndex(({ id }) => id === draggedId);
    const top = getListTop(list);
    const targetTop = dragOffset.get().absoluteY - COLLAPSED_WISH_HEIGHT / 2;
    if (isHorizontal) {
      if (index >= 0) scrollBoardBy(top + LIST_PADDING - targetTop);
    } else if (index < 0) {
      scrollListTo(positions.startOf(Math.min(firstVisibleIndex, wishes.length)));
    } else {
      scrollListTo(positions.startOf(index) + WISH_GAP + top - targetTop);
    }
  }, [
    wishes,
    positions,
    isHorizontal,
    activeDragItem,
    dragOffset,
    list,
    scrollBoardBy,
    onScrollTo,
  ]);
}

const getListTop = ({ scrollView }: TrackedScrollView) =>
  (scrollView.current?.getNativeScrollRef() as Element | null)?.getBoundingClientRect().top ?? 0;
