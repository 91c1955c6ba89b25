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

// The library leaves an animation without any duration unfinished.
const immediate = () => ({
  Layout: LinearTransition.duration(1),
  FadeInUp: FadeInUp.duration(1),
  FadeOutUp: FadeOutUp.duration(1),
  FadeInDown: FadeInDown.duration(1),
  FadeOutDown: FadeOutDown.duration(1),
});

/** How views move, come and go. The record is a new one exactly when the accessibility settings change it. */
export function useAnimatedLayout() {
  const isReduced = useIsMotionReduced();
  return useMemo(() => (isReduced ? immediate() : animated), [isReduced]);
}
