import { useCallback, useState } from 'react';
import type { PressableProps } from 'react-native';

type PressHandlers = Pick<PressableProps, 'onPressIn' | 'onPressOut'>;

/** Tracks whether an element is pressed. Pass the returned handlers to the element. */
export function usePressedState({ onPressIn, onPressOut }: PressHandlers = {}) {
  const [pressed, setPressed] = useState(false);
  return {
    pressed,
    onPressIn: useCallback<NonNullable<PressHandlers['onPressIn']>>(
      (event) => {
        setPressed(true);
        onPressIn?.(event);
      },
      [onPressIn],
    ),
    onPressOut: useCallback<NonNullable<PressHandlers['onPressOut']>>(
      (event) => {
        setPressed(false);
        onPressOut?.(event);
      },
      [onPressOut],
    ),
  };
}
