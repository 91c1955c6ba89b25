import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useKeyboard } from './KeyboardStateProvider';

/**
 * Returns a function that creates an animated value for a view above the system's navigation buttons, such as its
 * bottom padding. The value shrinks to 0 while the keyboard opens, because the keyboard covers the buttons. It starts
 * at the safe-area inset, or at the number passed to the function.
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
