import { useMemo } from 'react';
import {
  FadeInDown,
  FadeInUp,
  FadeOutDown,
  FadeOutUp,
  LinearTransition,
} from 'react-native-reanimated';
import { useIsMotionReduced } from './useAnimationDuration';

const animated = { Layout: LinearTransition, FadeInUp, FadeOutUp, FadeInDown, FadeOutDown };

// Reanimated never finishes an animation with a duration of 0, so use 1 ms.
const immediate = () => ({
  Layout: LinearTransition.duration(1),
  FadeInUp: FadeInUp.duration(1),
  FadeOutUp: FadeOutUp.duration(1),
  FadeInDown: FadeInDown.duration(1),
  FadeOutDown: FadeOutDown.duration(1),
});

/** Returns Reanimated's layout animations, or immediate ones if motion is reduced. */
export function useAnimatedLayout() {
  const isReduced = useIsMotionReduced();
  return useMemo(() => (isReduced ? immediate() : animated), [isReduced]);
}
