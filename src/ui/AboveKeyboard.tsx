import type { ReactNode } from 'react';
import { Animated } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useKeyboard } from '@/core/keyboard/KeyboardStateProvider';

/** The body of a window that reaches to the bottom of the screen: its end stays in sight while somebody types. */
export function AboveKeyboard({ children }: { children: ReactNode }) {
  const { bottom } = useSafeAreaInsets();
  // The keyboard covers the bottom inset, too, of which the body itself keeps clear.
  const paddingBottom = useKeyboard().animatedHeight.interpolate({
    inputRange: [bottom, bottom + 1],
    outputRange: [0, 1],
    extrapolateLeft: 'clamp',
  });
  return <Animated.View style={{ flex: 1, paddingBottom }}>{children}</Animated.View>;
}
