import { useEffect, useState } from 'react';
import { Animated, type EasingFunction } from 'react-native';
import { useIsScreenFocused } from '@/core/navigation/useIsScreenFocused';
import { useNativeDriver } from '@/platform/nativeDriver';
import { useAnimationDuration } from './useAnimationDuration';

export type OverlayAnimationConfig = { duration?: number; easing?: EasingFunction };

/**
 * Returns `progress`, which animates from 0 to 1 when an overlay is shown, and back when it is hidden. `isRendered`
 * stays true until the overlay has completely disappeared. If the overlay is shown again before that, the animation
 * reverses.
 */
export function useOverlayAnimation(
  visible: boolean,
  { duration, easing }: OverlayAnimationConfig = {},
) {
  const animationDuration = useAnimationDuration(duration);
  const [progress] = useState(() => new Animated.Value(0));
  const [isRendered, setIsRendered] = useState(visible);
  // While another screen is in front, hide the overlay without an animation, because an invisible animation may never
  // finish.
  const isScreenInFront = useIsScreenFocused();
  if (isRendered ? !visible && !isScreenInFront : visible) setIsRendered(visible);

  useEffect(() => {
    if (!isRendered) return progress.setValue(0);
    Animated.timing(progress, {
      toValue: visible ? 1 : 0,
      duration: animationDuration,
      easing,
      useNativeDriver,
    }).start(({ finished }) => finished && setIsRendered(visible));
  }, [visible, isRendered, animationDuration, easing, progress]);

  return { progress, isRendered };
}
