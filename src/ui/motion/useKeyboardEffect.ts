import { useEffect } from 'react';
import { KeyboardEvents } from '@/platform/keyboard';

/** Where the keyboard goes, and how long it takes. */
export type KeyboardMotion = { targetHeight: number; duration: number };

/** Calls back whenever the keyboard comes, changes its size or goes. */
export function useKeyboardEffect(callback: (motion: KeyboardMotion) => void) {
  useEffect(() => {
    const subscriptions = (['keyboardWillShow', 'keyboardWillHide'] as const).map((name) =>
      KeyboardEvents.addListener(name, ({ height, duration }) =>
        callback({ targetHeight: name === 'keyboardWillShow' ? height : 0, duration }),
      ),
    );
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }, [callback]);
}
