import { useMemo, useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { useScreenDimensions } from '@/core/layout/useLayout';
import type { Wish } from '@/records/Wish';
import { CardPositions } from './CardPositions';
import { COLLAPSED_WISH_HEIGHT, MAX_WISH_WIDTH, WISH_GAP } from './cardSizes';

type VirtualizedCardsOptions = {
  wishes: readonly Wish[];
  isHorizontal: boolean;
  /** Whether a post is being dragged. All cards then have the same small height. */
  isCollapsed: boolean;
};

/** The list re-renders each time the user has scrolled this many points. */
const step = 256;

/** Returns the cards to render: the visible ones, and one screenful before and after them. */
export function useVirtualizedCards(options: VirtualizedCardsOptions) {
  const { wishes, isHorizontal, isCollapsed } = options;
  const { width, height } = useScreenDimensions();
  const [viewport, setViewport] = useState(isHorizontal ? width : height);
  const [offset, setOffset] = useState(0);

  const [heights] = useState(() => new Map<number, number>());
  const positions = useMemo(() => {
    const length = isHorizontal ? MAX_WISH_WIDTH : isCollapsed && COLLAPSED_WISH_HEIGHT;
    return new CardPositions(wishes.length, (index) =>
      length ? length + WISH_GAP : heights.get(wishes[index]!.id),
    );
  }, [wishes, isHorizontal, isCollapsed, heights]);

  const rendered = positions.getRange(offset - viewport, offset + 2 * viewport);

  // Keep a row as tall as its tallest card, even while that card isn't rendered. Otherwise, the rows below would jump.
  const [tallest, setTallest] = useState({ wishes, height: 0 });
  if (tallest.wishes !== wishes) setTallest({ wishes, height: 0 });

  function handleScroll(position: number) {
    setOffset(step * Math.round(position / step));
    if (isCollapsed) return;
    // Scrolling removes some of the rendered cards, so store their heights first. All of them have been measured by
    // now.
    let { height } = tallest;
    for (let index = rendered.first; index <= rendered.last; index += 1) {
      const cardHeight = heights.get(wishes[index]!.id) ?? 0;
      if (cardHeight && !isHorizontal) positions.setLength(index, cardHeight);
      height = Math.max(height, cardHeight);
    }
    if (isHorizontal && height > tallest.height) setTallest({ wishes, height });
  }

  return {
    positions,
    rendered,
    onLayout: ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
      setViewport(isHorizontal ? layout.width : layout.height),
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      const { x, y } = nativeEvent.contentOffset;
      handleScroll(isHorizontal ? x : y);
    },
    setOffset,
    heights,
    maxHeight: tallest.height,
  };
}
