import { useCallback, useState } from 'react';
import type { PressableProps } from 'react-native';

type PressHandlers = Pick<PressableProps, 'onPressIn' | 'onPressOut'>;

/** Whether a pressable is held, and the handlers that tell. */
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
