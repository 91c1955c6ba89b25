/*
 * Provides the keyboard's height as a shared value that moves with the keyboard, or jumps if
 * motion is reduced.
 */
import { useSharedValue } from 'react-native-reanimated';
import { useKeyboardEffect } from './useKeyboardEffect';
import { useWithTiming } from './useWithTiming';

export function useReanimatedKeyboardHeight() {
  const height = useSharedValue(0);
  const withTiming = useWithTiming();
  useKeyboardEffect(({ targetHeight, duration }) =>
    height.set(withTiming(targetHeight, { duration })),
  );
  return height;
}
