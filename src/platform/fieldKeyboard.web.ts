import { useEffect } from 'react';
import { useSharedValue, withTiming } from 'react-native-reanimated';
import { isPhonePlayed, onKeyboardMove } from './playedPhone';

/** A browser tells nothing of its keyboard, and a desktop has none: it comes and goes with the focus of the field. */
export function useFieldKeyboard() {
  const height = useSharedValue(0);
  const progress = useSharedValue(0);

  useEffect(() => {
    const subscription = onKeyboardMove((step) => {
      height.set(step.height);
      progress.set(step.progress);
    });
    return subscription.remove;
  }, [height, progress]);

  const tellFocus = (hasFocus: boolean) => {
    if (!isPhonePlayed) progress.set(withTiming(hasFocus ? 1 : 0, { duration: 250 }));
  };

  return { height, progress, tellFocus };
}
