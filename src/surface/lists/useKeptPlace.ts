import { useLayoutEffect, useRef } from 'react';
import type { Wish } from '@/records/Wish';
import type { CardPositions } from './CardPositions';
import { COLLAPSED_WISH_HEIGHT, LIST_PADDING, WISH_GAP } from './cardSizes';
import type { PostDrag } from './usePostDrag';
import { type ScrollPlace, scrollWithDrawing } from './useScrollPlace';

type KeptPlaceOptions = {
  wishes: readonly Wish[];
  positions: CardPositions;
  isHorizontal: boolean;
  drag: PostDrag;
  list: ScrollPlace;
  /** Moves the board that the rows lie on. */
  scrollBoardBy: (distance: number) => void;
  /** Told at once, since the event of a scroll comes only after the next drawing. */
  onScrollTo: (offset: number) => void;
};

/**
 * Keeps cards where the person sees them: the lifted one under the finger while all others grow low or high again, and
 * a row that somebody else puts a post into.
 */
export function useKeptPlace(options: KeptPlaceOptions) {
  const { wishes, positions, isHorizontal, drag, list, scrollBoardBy, onScrollTo } = options;
  const { activeDragItem, dragOffset } = drag;
  const latest = useRef({ wishes, positions, activeDragItem });

  useLayoutEffect(() => {
    const before = latest.current;
    latest.current = { wishes, positions, activeDragItem };
    const offset = list.scrollOffset.get();
    const firstSeen = before.positions.indexAt(offset);

    function scrollListTo(next: number) {
      if (next === offset) return;
      const place = Math.max(0, next);
      scrollWithDrawing(list.scrollView, isHorizontal ? { x: place } : { y: place });
      onScrollTo(place);
    }

    if (before.activeDragItem === activeDragItem) {
      const seen = before.wishes[firstSeen];
      if (!isHorizontal || offset === 0 || before.wishes === wishes || !seen) return;
      const index = wishes.findIndex(({ id }) => id === seen.id);
      if (index < 0) return;
      scrollListTo(offset + positions.startOf(index) - before.positions.startOf(firstSeen));
      return;
    }

    const lifted = (activeDragItem ?? before.activeDragItem)?.id;
    const index = wishes.findIndex(({ id }) => id === lifted);
    const top = topOf(list);
    const finger = dragOffset.get().absoluteY - COLLAPSED_WISH_HEIGHT / 2;
    if (isHorizontal) {
      if (index >= 0) scrollBoardBy(top + LIST_PADDING - finger);
    } else if (index < 0) {
      scrollListTo(positions.startOf(Math.min(firstSeen, wishes.length)));
    } else {
      scrollListTo(positions.startOf(index) + WISH_GAP + top - finger);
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

/** On the screen. */
const topOf = ({ scrollView }: ScrollPlace) =>
  (scrollView.current?.getNativeScrollRef() as Element | null)?.getBoundingClientRect().top ?? 0;
