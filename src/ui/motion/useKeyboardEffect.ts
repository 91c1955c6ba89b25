import { useEffect } from 'react';
import { KeyboardEvents } from '@/platform/keyboard';

/** Where the keyboard goes, and how long it takes. */
export type KeyboardMotion = { targetHeight: number; duration: number };

/** When another window opens, only the last of them tells that the keyboard has gone. */
const events = [
  'keyboardWillShow',
  'keyboardDidShow',
  'keyboardWillHide',
  'keyboardDidHide',
] as const;

/** Calls back whenever the keyboard comes, changes its size or goes. */
export function useKeyboardEffect(callback: (motion: KeyboardMotion) => void) {
  useEffect(() => {
    const subscriptions = events.map((name) =>
      KeyboardEvents.addListener(name, ({ height, duration }) =>
        callback({
          targetHeight: name.endsWith('Show') ? height : 0,
          duration: name.includes('Will') ? duration : 0,
        }),
      ),
    );
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }, [callback]);
}
