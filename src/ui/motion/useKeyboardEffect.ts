import { useEffect } from 'react';
import { Keyboard, type KeyboardEvent, type KeyboardEventEasing } from 'react-native';
import { Easing, type EasingFunction } from 'react-native-reanimated';
import { isAndroid } from '@/platform/device';

/** Where the keyboard goes, and how. */
export type KeyboardMotion = { targetHeight: number; duration: number; easing: EasingFunction };

const easings: Partial<Record<KeyboardEventEasing, EasingFunction>> = {
  easeIn: Easing.in(Easing.ease),
  easeOut: Easing.out(Easing.ease),
  easeInEaseOut: Easing.inOut(Easing.ease),
};

// Android tells of its keyboard only once it has come or gone.
const comings = isAndroid
  ? (['keyboardDidShow'] as const)
  : (['keyboardWillShow', 'keyboardWillChangeFrame'] as const);
const going = isAndroid ? 'keyboardDidHide' : 'keyboardWillHide';

/** Calls back whenever the keyboard comes, changes its size or goes. In a browser it never does. */
export function useKeyboardEffect(callback: (motion: KeyboardMotion) => void) {
  useEffect(() => {
    const follow =
      (heightAfter: (event: KeyboardEvent) => number) =>
      (event: KeyboardEvent): void =>
        callback({
          targetHeight: heightAfter(event),
          duration: event.duration,
          easing: easings[event.easing] ?? Easing.linear,
        });
    const subscriptions = [
      ...comings.map((name) =>
        Keyboard.addListener(
          name,
          follow(({ endCoordinates }) => endCoordinates.height),
        ),
      ),
      Keyboard.addListener(
        going,
        follow(() => 0),
      ),
    ];
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }, [callback]);
}
