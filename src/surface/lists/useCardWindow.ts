import { useMemo, useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { useScreenDimensions } from '@/core/layout/useLayout';
import type { Wish } from '@/records/Wish';
import { CardPositions } from './CardPositions';
import { COLLAPSED_WISH_HEIGHT, MAX_WISH_WIDTH, WISH_GAP } from './cardSizes';

type CardWindowOptions = {
  wishes: readonly Wish[];
  isHorizontal: boolean;
  /** While a post is moved all cards are equally low. */
  isCollapsed: boolean;
};

/** The list is drawn again each time that it has scrolled so many points. */
const step = 128;

/** Which cards of a list are drawn: those in sight, and as many again before and behind. */
export function useCardWindow(options: CardWindowOptions) {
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

  const first = positions.indexAt(offset - viewport);
  const last = positions.indexAt(offset + 2 * viewport);

  function scrollTo(position: number) {
    // The cards that may leave now have been measured since they came.
    for (let index = first; index <= last && !isCollapsed; index += 1) {
      const height = heights.get(wishes[index]!.id);
      if (height && !isHorizontal) positions.measure(index, height);
    }
    setOffset(step * Math.round(position / step));
  }

  return {
    positions,
    first,
    last,
    onLayout: ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
      setViewport(isHorizontal ? layout.width : layout.height),
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      const { x, y } = nativeEvent.contentOffset;
      scrollTo(isHorizontal ? x : y);
    },
    setOffset,
    /** The cards' own heights, by post id. */
    heights,
  };
}
