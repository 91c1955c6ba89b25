import { useState } from 'react';
import { Animated } from 'react-native';
import { useNativeDriver } from '@/platform/nativeDriver';
import { useIsMotionReduced } from '../motion/useAnimationDuration';

/** What the older windows dim the screen with and slide in by. Each has its own order and speed. */
export function useWindowMotion() {
  const isMotionReduced = useIsMotionReduced();
  const [dimming] = useState(() => new Animated.Value(isMotionReduced ? 1 : 0));
  /** How far the window is out of sight: 1 is beyond the edge that it comes from. */
  const [shift] = useState(() => new Animated.Value(isMotionReduced ? 0 : 1));

  const move = (value: Animated.Value, toValue: number, duration: number) =>
    Animated.timing(value, {
      toValue,
      duration: isMotionReduced ? 0 : duration,
      useNativeDriver,
    });

  return { dimming, shift, move };
}
