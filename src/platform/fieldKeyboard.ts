import { useKeyboardHandler } from 'react-native-keyboard-controller';
import { useSharedValue } from 'react-native-reanimated';

/** The keyboard while it moves, for the UI thread. The field that it is for tells of its focus. */
export function useFieldKeyboard() {
  const height = useSharedValue(0);
  /** From 0, hidden, to 1. */
  const progress = useSharedValue(0);

  const follow = (event: { height: number; progress: number }) => {
    'worklet';
    height.set(event.height);
    progress.set(event.progress);
  };
  useKeyboardHandler({ onMove: follow, onEnd: follow }, []);

  return { height, progress, tellFocus: (_hasFocus: boolean) => {} };
}
