/*
 * Gives components a timing function that respects the reduced-motion setting and keeps its
 * identity until that setting changes.
 */
import { useCallback } from 'react';
import {
  withTiming,
  type AnimatableValue,
  type AnimationCallback,
  type WithTimingConfig,
} from 'react-native-reanimated';
import { useIsMotionReduced } from './useAnimationDuration';

/** Returns Reanimated's `withTiming`, but without the animation if motion is reduced. */
export function useWithTiming() {
  const isReduced = useIsMotionReduced();
  return useCallback(
    <Value extends AnimatableValue>(
      toValue: Value,
      config?: WithTimingConfig,
      callback?: AnimationCallback,
    ) => {
      'worklet';
      // Reduced motion replaces the whole config, including any easing, but the callback is still
      // passed on.
      return withTiming(toValue, isReduced ? { duration: 0 } : config, callback);
    },
    [isReduced],
  );
}
