import type { ReactNode } from 'react';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useReanimatedKeyboardHeight } from '@/ui/motion/useReanimatedKeyboardHeight';
import { useTailwind } from '@/ui/theme/TailwindContainer';

/** The body of a window: its end stays in sight while somebody types. */
export function AboveKeyboard({ children }: { children: ReactNode }) {
  const tailwind = useTailwind();
  const keyboardHeight = useReanimatedKeyboardHeight();
  const aboveKeyboard = useAnimatedStyle(() => ({ paddingBottom: keyboardHeight.get() }));
  return <Animated.View style={[tailwind('flex-1'), aboveKeyboard]}>{children}</Animated.View>;
}
