import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useKeyboard } from './KeyboardStateProvider';

/**
 * Returns a function that creates an animated value for a view's bottom inset. While the keyboard opens, the inset
 * shrinks to 0, because the keyboard then covers the system's navigation buttons.
 */
export function useAnimatedBottomInset() {
  const { bottom } = useSafeAreaInsets();
  const { animatedHeight } = useKeyboard();
  return (valueWhenClosed = bottom) =>
    animatedHeight.interpolate({
      inputRange: [0, bottom],
      outputRange: [valueWhenClosed, 0],
      extrapolate: 'clamp',
    });
}
