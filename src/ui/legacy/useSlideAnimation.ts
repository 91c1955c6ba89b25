import { useState } from 'react';
import { Animated } from 'react-native';
import { useNativeDriver } from '@/platform/nativeDriver';
import { useIsMotionReduced } from '../motion/useAnimationDuration';

export function useSlideAnimation() {
  const isMotionReduced = useIsMotionReduced();
  const [backdropOpacity] = useState(() => new Animated.Value(isMotionReduced ? 1 : 0));
  /** From 0 (the window is in place) to 1 (it is completely off the screen). */
  const [offset] = useState(() => new Animated.Value(isMotionReduced ? 0 : 1));

  const animate = (value: Animated.Value, toValue: number, duration: number) =>
    Animated.timing(value, {
      toValue,
      duration: isMotionReduced ? 0 : duration,
      useNativeDriver,
    });

  return { backdropOpacity, offset, animate };
}
