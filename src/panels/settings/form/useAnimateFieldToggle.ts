import { LayoutAnimation } from 'react-native';
import { useIsMotionReduced } from '@/ui/motion/useAnimationDuration';

/** Gives what lets the next change of the layout come gently. */
export function useAnimateFieldToggle() {
  const isMotionReduced = useIsMotionReduced();
  return () => {
    if (!isMotionReduced) LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
  };
}
