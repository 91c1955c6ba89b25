import { useCallback } from 'react';
import { useSharedValue } from 'react-native-reanimated';
import { useKeyboardEffect, type KeyboardMotion } from './useKeyboardEffect';
import { useWithTiming } from './useWithTiming';

/** The keyboard's height, which follows it while it moves. */
export function useReanimatedKeyboardHeight() {
  const height = useSharedValue(0);
  const withTiming = useWithTiming();
  const follow = useCallback(
    ({ targetHeight, duration }: KeyboardMotion) =>
      height.set(withTiming(targetHeight, { duration })),
    [height, withTiming],
  );
  useKeyboardEffect(follow);
  return height;
}
