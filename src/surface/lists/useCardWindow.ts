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
const step = 256;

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

  const drawn = positions.between(offset - viewport, offset + 2 * viewport);

  // A row stays as high as its highest card while that is out of sight, or the rows below would jump.
  const [highest, setHighest] = useState({ wishes, height: 0 });
  if (highest.wishes !== wishes) setHighest({ wishes, height: 0 });

  function scrollTo(position: number) {
    setOffset(step * Math.round(position / step));
    if (isCollapsed) return;
    // The cards that may leave now have been measured since they came.
    let { height } = highest;
    for (let index = drawn.first; index <= drawn.last; index += 1) {
      const own = heights.get(wishes[index]!.id) ?? 0;
      if (own && !isHorizontal) positions.measure(index, own);
      height = Math.max(height, own);
    }
    if (isHorizontal && height > highest.height) setHighest({ wishes, height });
  }

  return {
    positions,
    drawn,
    onLayout: ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
      setViewport(isHorizontal ? layout.width : layout.height),
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      const { x, y } = nativeEvent.contentOffset;
      scrollTo(isHorizontal ? x : y);
    },
    setOffset,
    /** The cards' own heights, by post id. */
    heights,
    highest: highest.height,
  };
}
