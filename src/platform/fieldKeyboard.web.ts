import { useSharedValue, withTiming } from 'react-native-reanimated';

/** A browser tells nothing of its keyboard, and a desktop has none: it comes and goes with the focus of the field. */
export function useFieldKeyboard() {
  const height = useSharedValue(0);
  const progress = useSharedValue(0);
  const tellFocus = (hasFocus: boolean) =>
    progress.set(withTiming(hasFocus ? 1 : 0, { duration: 250 }));

  return { height, progress, tellFocus };
}
