import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useKeyboard } from './KeyboardStateProvider';

/**
 * Returns a function that creates an animated value for a view above the system buttons. While the keyboard is closed,
 * this is the bottom inset, or the value passed to the function. It shrinks to 0 as the keyboard covers the buttons.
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
