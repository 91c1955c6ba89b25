import { useState } from 'react';
import { Animated } from 'react-native';
import { useNativeDriver } from '@/platform/nativeDriver';
import { useIsMotionReduced } from '../motion/useAnimationDuration';

export function useSlideAnimation() {
  const isMotionReduced = useIsMotionReduced();
  const [backdropOpacity] = useState(() => new Animated.Value(isMotionReduced ? 1 : 0));
  /** How far the modal or panel has moved off the screen: 0 means that it is fully visible, 1 that it is hidden. */
  const [offset] = useState(() => new Animated.Value(isMotionReduced ? 0 : 1));

  const animate = (value: Animated.Value, toValue: number, duration: number) =>
    Animated.timing(value, {
      toValue,
      duration: isMotionReduced ? 0 : duration,
      useNativeDriver,
    });

  return { backdropOpacity, offset, animate };
}
