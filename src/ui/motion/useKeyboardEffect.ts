import { useEffect, useEffectEvent } from 'react';
import { KeyboardEvents } from '@/platform/keyboard';

/** `targetHeight` is the keyboard's height after its animation. `duration` is in milliseconds. */
type KeyboardMotion = { targetHeight: number; duration: number };

/** Listen to all four events: if the keyboard closes because another window opens, only `keyboardDidHide` fires. */
const events = [
  'keyboardWillShow',
  'keyboardDidShow',
  'keyboardWillHide',
  'keyboardDidHide',
] as const;

/** Calls the callback whenever the keyboard opens, resizes or closes. */
export function useKeyboardEffect(callback: (motion: KeyboardMotion) => void) {
  const report = useEffectEvent(callback);
  useEffect(() => {
    const subscriptions = events.map((name) =>
      KeyboardEvents.addListener(name, ({ height, duration }) =>
        report({
          targetHeight: name.endsWith('Show') ? height : 0,
          duration: name.includes('Will') ? duration : 0,
        }),
      ),
    );
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }, []);
}
