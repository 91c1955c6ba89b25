import type { ReactNode } from 'react';
import { Animated } from 'react-native';
import { useKeyboard } from '@/core/keyboard/KeyboardStateProvider';

type KeyboardAvoidingAreaProps = {
  /** The height of the bar or inset below the children, which the keyboard covers first. */
  heightBelow?: number;
  children: ReactNode;
};

/** Keeps its children above the keyboard. For content that otherwise extends to the bottom of the screen. */
export function KeyboardAvoidingArea({ heightBelow = 0, children }: KeyboardAvoidingAreaProps) {
  const paddingBottom = useKeyboard().animatedHeight.interpolate({
    inputRange: [heightBelow, heightBelow + 1],
    outputRange: [0, 1],
    extrapolateLeft: 'clamp',
  });
  return <Animated.View style={{ flex: 1, paddingBottom }}>{children}</Animated.View>;
}
