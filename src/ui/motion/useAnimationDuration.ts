import { useReduceMotionEnabled, useScreenReaderEnabled } from '@/platform/accessibility';

/** Who listens to the screen, or gets dizzy from it, waits for no animation. */
export function useIsMotionReduced(): boolean {
  const isScreenReaderEnabled = useScreenReaderEnabled();
  const isReduceMotionEnabled = useReduceMotionEnabled();
  return isScreenReaderEnabled || isReduceMotionEnabled;
}

export const useAnimationDuration = (duration = 300) => (useIsMotionReduced() ? 0 : duration);
