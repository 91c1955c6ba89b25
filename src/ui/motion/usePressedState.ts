import { useState } from 'react';
import type { GestureResponderEvent, PressableProps } from 'react-native';

type PressHandlers = Pick<PressableProps, 'onPressIn' | 'onPressOut'>;

/** Tracks whether an element is pressed. Pass the returned handlers to the element. */
export function usePressedState({ onPressIn, onPressOut }: PressHandlers = {}) {
  const [pressed, setPressed] = useState(false);
  return {
    pressed,
    onPressIn(event: GestureResponderEvent) {
      setPressed(true);
      onPressIn?.(event);
    },
    onPressOut(event: GestureResponderEvent) {
      setPressed(false);
      onPressOut?.(event);
    },
  };
}
