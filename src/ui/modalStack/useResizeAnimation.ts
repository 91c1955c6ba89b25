import { useEffect, useState } from 'react';
import { Animated, Easing, type LayoutChangeEvent } from 'react-native';

type ResizeState = { width?: number; height?: number; animating: boolean };

const atRest: ResizeState = { animating: false };
const elastic: Omit<Animated.TimingAnimationConfig, 'toValue'> = {
  duration: 500,
  easing: Easing.elastic(1),
  useNativeDriver: false,
};

/** Animates the height of a box when its content changes size. Pass `onLayout` to the content. */
export function useResizeAnimation(initialState = atRest, animationConfig = elastic) {
  const [{ width, height, animating }, setState] = useState(initialState);
  const [size] = useState(() => ({
    width: new Animated.Value(0),
    height: new Animated.Value(0),
  }));

  useEffect(() => {
    if (!animating || width === undefined || height === undefined) return;
    Animated.parallel(
      [
        Animated.timing(size.width, { ...animationConfig, toValue: width }),
        Animated.timing(size.height, { ...animationConfig, toValue: height }),
      ],
      { stopTogether: false },
    ).start(() => setState((state) => ({ ...state, animating: false })));
    // eslint-disable-next-line react-hooks/exhaustive-deps -- a new size always sets `animating`
  }, [animating]);

  return {
    animatedHeightStyle: { height: height === undefined ? undefined : size.height },
    onLayout({ nativeEvent: { layout } }: LayoutChangeEvent) {
      if (animating || (layout.width === width && layout.height === height)) return;
      setState({ width: layout.width, height: layout.height, animating: true });
    },
  };
}
