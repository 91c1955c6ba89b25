/*
 * Runs a small cycle: a layout with a new size stores it and sets `animating`, the effect starts
 * the timing towards the stored height, and its end clears the flag for the next change.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, Easing, type LayoutChangeEvent } from 'react-native';

type ResizeState = { width?: number; height?: number; animating: boolean };

/**
 * Without a height, the style leaves the box to size itself until the first layout.
 */
const atRest: ResizeState = { animating: false };
/**
 * The native driver can't animate `height`, so this must run in JavaScript.
 */
const elastic: Omit<Animated.TimingAnimationConfig, 'toValue'> = {
  duration: 500,
  easing: Easing.elastic(1),
  useNativeDriver: false,
};

/** Animates the height of a box when its content changes size. Pass `onLayout` to the content. */
export function useResizeAnimation(initialState = atRest, animationConfig = elastic) {
  const [{ width, height, animating }, setState] = useState(initialState);
  const [animatedHeight] = useState(() => new Animated.Value(0));

  // An effect event reads the latest height and config, so only a change of `animating` starts an
  // animation.
  const animate = useEffectEvent(() => {
    if (height === undefined) return;
    Animated.timing(animatedHeight, { ...animationConfig, toValue: height }).start(() =>
      setState((state) => ({ ...state, animating: false })),
    );
  });
  useEffect(() => {
    if (animating) animate();
  }, [animating]);

  return {
    animatedHeightStyle: { height: height === undefined ? undefined : animatedHeight },
    onLayout({ nativeEvent: { layout } }: LayoutChangeEvent) {
      if (animating || (layout.width === width && layout.height === height)) return;
      setState({ width: layout.width, height: layout.height, animating: true });
    },
  };
}
