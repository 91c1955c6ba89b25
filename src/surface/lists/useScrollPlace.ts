import { useMemo } from 'react';
import type Animated from 'react-native-reanimated';
import {
  useAnimatedRef,
  useScrollOffset,
  type AnimatedRef,
  type SharedValue,
} from 'react-native-reanimated';

/** A scroll view, and how far it has scrolled, for the UI thread. */
export type ScrollPlace = {
  scrollView: AnimatedRef<Animated.ScrollView>;
  scrollOffset: SharedValue<number>;
};

/**
 * Scrolls to a place of what is only just being drawn. Android does so before it draws, and gets no further than the old
 * content reaches: the rest of the way comes with the next frame.
 */
export function scrollWithDrawing(
  scrollView: ScrollPlace['scrollView'],
  place: { x: number } | { y: number },
) {
  const scroll = () => scrollView.current?.scrollTo({ ...place, animated: false });
  scroll();
  requestAnimationFrame(scroll);
}

export function useScrollPlace(): ScrollPlace {
  const scrollView = useAnimatedRef<Animated.ScrollView>();
  const scrollOffset = useScrollOffset(scrollView);
  return useMemo(() => ({ scrollView, scrollOffset }), [scrollView, scrollOffset]);
}
