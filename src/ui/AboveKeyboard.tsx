import type { ReactNode } from 'react';
import { Animated } from 'react-native';
import { useKeyboard } from '@/core/keyboard/KeyboardStateProvider';

type AboveKeyboardProps = {
  /** What lies below the body already: so much less of it is covered. */
  roomBelow?: number;
  children: ReactNode;
};

/** The body of a window that reaches to the bottom of the screen: its end stays in sight while somebody types. */
export function AboveKeyboard({ roomBelow = 0, children }: AboveKeyboardProps) {
  const paddingBottom = useKeyboard().animatedHeight.interpolate({
    inputRange: [roomBelow, roomBelow + 1],
    outputRange: [0, 1],
    extrapolateLeft: 'clamp',
  });
  return <Animated.View style={{ flex: 1, paddingBottom }}>{children}</Animated.View>;
}
