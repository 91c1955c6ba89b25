import type Animated from 'react-native-reanimated';
import {
  useAnimatedRef,
  useScrollOffset,
  type AnimatedRef,
  type SharedValue,
} from 'react-native-reanimated';

/** A scroll view and its scroll offset, for use on the UI thread. */
export type TrackedScrollView = {
  scrollView: AnimatedRef<Animated.ScrollView>;
  scrollOffset: SharedValue<number>;
};

/**
 * Scrolls to a position in content that is still being rendered. Android scrolls too early and stops at the end of the
 * old content, so scroll again in the next frame.
 */
export function scrollWhileRendering(
  scrollView: TrackedScrollView['scrollView'],
  position: { x: number } | { y: number },
) {
  const scroll = () => scrollView.current?.scrollTo({ ...position, animated: false });
  scroll();
  requestAnimationFrame(scroll);
}

export function useTrackedScrollView(): TrackedScrollView {
  const scrollView = useAnimatedRef<Animated.ScrollView>();
  const scrollOffset = useScrollOffset(scrollView);
  return { scrollView, scrollOffset };
}
