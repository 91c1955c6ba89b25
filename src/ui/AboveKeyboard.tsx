import type { ReactNode } from 'react';
import { Animated } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useKeyboard } from '@/core/keyboard/KeyboardStateProvider';

type AboveKeyboardProps = {
  /** A list scrolls beneath the system's buttons, and a field into the list: it has to end where the keyboard begins. */
  endsInList?: boolean;
  children: ReactNode;
};

/** The body of a window that reaches to the bottom of the screen: its end stays in sight while somebody types. */
export function AboveKeyboard({ endsInList = false, children }: AboveKeyboardProps) {
  const insets = useSafeAreaInsets();
  // The keyboard covers the bottom inset, too, of which any other body itself keeps clear.
  const bottom = endsInList ? 0 : insets.bottom;
  const paddingBottom = useKeyboard().animatedHeight.interpolate({
    inputRange: [bottom, bottom + 1],
    outputRange: [0, 1],
    extrapolateLeft: 'clamp',
  });
  return <Animated.View style={{ flex: 1, paddingBottom }}>{children}</Animated.View>;
}
