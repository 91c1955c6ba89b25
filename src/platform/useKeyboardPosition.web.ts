import { useEffect } from 'react';
import { useSharedValue, withTiming } from 'react-native-reanimated';
import { isPhoneSimulated, onKeyboardMove } from './simulatedPhone';

/**
 * Browsers don't report their keyboard, and desktops have none, so the keyboard counts as open while the field has
 * focus.
 */
export function useKeyboardPosition() {
  const height = useSharedValue(0);
  const progress = useSharedValue(0);

  useEffect(() => {
    const subscription = onKeyboardMove((step) => {
      height.set(step.height);
      progress.set(step.progress);
    });
    return subscription.remove;
  }, [height, progress]);

  const reportFocus = (hasFocus: boolean) => {
    if (!isPhoneSimulated) progress.set(withTiming(hasFocus ? 1 : 0, { duration: 250 }));
  };

  return { height, progress, reportFocus };
}
