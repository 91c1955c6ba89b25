import { cloneElement, type ReactElement, useState } from 'react';
import type { PressableProps } from 'react-native';

type LongPressGestureHandlerProps = {
  onStart?: () => void;
  /** Called when the user ends a long press by lifting the finger or moving it off the child. */
  onEnd?: () => void;
  children: ReactElement<PressableProps>;
};

/** Adds a long press to a pressable child. The child's own `onPress` still handles short presses. */
export function LongPressGestureHandler({
  onStart,
  onEnd,
  children,
}: LongPressGestureHandlerProps) {
  const [isHeld, setIsHeld] = useState(false);
  return cloneElement(children, {
    onLongPress() {
      setIsHeld(true);
      onStart?.();
    },
    onPressOut(event) {
      children.props.onPressOut?.(event);
      if (isHeld) onEnd?.();
      setIsHeld(false);
    },
  });
}
