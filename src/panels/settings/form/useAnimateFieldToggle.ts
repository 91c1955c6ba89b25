import { LayoutAnimation } from 'react-native';
import { useIsMotionReduced } from '@/ui/motion/useAnimationDuration';

/** Returns a function that animates the next layout change, unless the user prefers reduced motion. */
export function useAnimateFieldToggle() {
  const isMotionReduced = useIsMotionReduced();
  return () => {
    if (!isMotionReduced) LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
  };
}
