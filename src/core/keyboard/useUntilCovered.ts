import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useKeyboard } from './KeyboardStateProvider';

/** What keeps a part clear of the system's buttons below it, and goes as the keyboard covers them. */
export function useUntilCovered() {
  const { bottom } = useSafeAreaInsets();
  const { animatedHeight } = useKeyboard();
  return (atRest = bottom) =>
    animatedHeight.interpolate({
      inputRange: [0, bottom],
      outputRange: [atRest, 0],
      extrapolate: 'clamp',
    });
}
