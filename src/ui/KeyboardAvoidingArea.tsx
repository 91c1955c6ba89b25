import type { ReactNode } from 'react';
import { Animated } from 'react-native';
import { useKeyboard } from '@/core/keyboard/KeyboardStateProvider';

type KeyboardAvoidingAreaProps = {
  /** The height of the content between this area and the bottom of the screen. */
  heightBelow?: number;
  children: ReactNode;
};

export function KeyboardAvoidingArea({ heightBelow = 0, children }: KeyboardAvoidingAreaProps) {
  const paddingBottom = useKeyboard().animatedHeight.interpolate({
    inputRange: [heightBelow, heightBelow + 1],
    outputRange: [0, 1],
    extrapolateLeft: 'clamp',
  });
  return <Animated.View style={{ flex: 1, paddingBottom }}>{children}</Animated.View>;
}
