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

export function useScrollPlace(): ScrollPlace {
  const scrollView = useAnimatedRef<Animated.ScrollView>();
  const scrollOffset = useScrollOffset(scrollView);
  return useMemo(() => ({ scrollView, scrollOffset }), [scrollView, scrollOffset]);
}
