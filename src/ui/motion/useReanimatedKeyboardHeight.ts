import { useCallback } from 'react';
import { useSharedValue } from 'react-native-reanimated';
import { useKeyboardEffect, type KeyboardMotion } from './useKeyboardEffect';
import { useWithTiming } from './useWithTiming';

export function useReanimatedKeyboardHeight() {
  const height = useSharedValue(0);
  const withTiming = useWithTiming();
  const updateHeight = useCallback(
    ({ targetHeight, duration }: KeyboardMotion) =>
      height.set(withTiming(targetHeight, { duration })),
    [height, withTiming],
  );
  useKeyboardEffect(updateHeight);
  return height;
}
