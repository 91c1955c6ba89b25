import { useKeyboardHandler } from 'react-native-keyboard-controller';
import { useSharedValue } from 'react-native-reanimated';

/**
 * Returns the position of the moving keyboard as shared values. The text field must call `reportFocus`, which only has
 * an effect in browsers.
 */
export function useKeyboardPosition() {
  const height = useSharedValue(0);
  /** From 0 (hidden) to 1 (fully open). */
  const progress = useSharedValue(0);

  const update = (event: { height: number; progress: number }) => {
    'worklet';
    height.set(event.height);
    progress.set(event.progress);
  };
  useKeyboardHandler({ onMove: update, onEnd: update }, []);

  return { height, progress, reportFocus: (_hasFocus: boolean) => {} };
}
