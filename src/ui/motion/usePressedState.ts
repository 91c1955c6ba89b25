import { useCallback, useState } from 'react';
import type { PressableProps } from 'react-native';

type PressHandlers = Pick<PressableProps, 'onPressIn' | 'onPressOut'>;

/** Returns whether an element is pressed, and the handlers that track it. */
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
