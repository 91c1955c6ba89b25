import { useReduceMotionEnabled, useScreenReaderEnabled } from '@/platform/accessibility';

/** Whether to skip animations, because a screen reader or the reduced-motion setting is on. */
export function useIsMotionReduced(): boolean {
  const isScreenReaderEnabled = useScreenReaderEnabled();
  const isReduceMotionEnabled = useReduceMotionEnabled();
  return isScreenReaderEnabled || isReduceMotionEnabled;
}

export const useAnimationDuration = (duration = 300) => (useIsMotionReduced() ? 0 : duration);
