import { useEffect, useState } from 'react';
import { Animated, type EasingFunction } from 'react-native';
import { useIsScreenFocused } from '@/core/navigation/useIsScreenFocused';
import { useNativeDriver } from '@/platform/nativeDriver';
import { useAnimationDuration } from './useAnimationDuration';

export type AppearanceConfig = { duration?: number; easing?: EasingFunction };

/**
 * The one value that everything in an overlay follows, from 0 to 1 and back. The overlay is drawn until its way
 * back has really ended: shown again before that, it turns round where it stands.
 */
export function useAppearance(visible: boolean, { duration, easing }: AppearanceConfig = {}) {
  const time = useAnimationDuration(duration);
  const [appearance] = useState(() => new Animated.Value(0));
  const [isDrawn, setIsDrawn] = useState(visible);
  // Nobody sees the way out of what lies beneath another screen, and an animation without views may never end.
  const isScreenInFront = useIsScreenFocused();
  if (isDrawn ? !visible && !isScreenInFront : visible) setIsDrawn(visible);

  useEffect(() => {
    if (!isDrawn) return appearance.setValue(0);
    Animated.timing(appearance, {
      toValue: visible ? 1 : 0,
      duration: time,
      easing,
      useNativeDriver,
    }).start(({ finished }) => finished && setIsDrawn(visible));
  }, [visible, isDrawn, time, easing, appearance]);

  return { appearance, isDrawn };
}
