import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useKeyboard } from './KeyboardStateProvider';

/**
 * Returns a function that creates an animated value, such as the bottom padding of a view above the system's navigation
 * buttons. While the keyboard is closed, the value is the safe-area inset, or the one passed to the function. It shrinks
 * to 0 as the keyboard opens and covers the buttons.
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
