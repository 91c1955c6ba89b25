import { useKeyboardHandler } from 'react-native-keyboard-controller';
import { useSharedValue } from 'react-native-reanimated';

/**
 * Returns shared values that follow the keyboard as it moves. Call `reportFocus` when the text field gains or loses
 * focus, because browsers don't report their keyboard.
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
