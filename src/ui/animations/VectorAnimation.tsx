import LottieView from 'lottie-react-native';
import type { ComponentProps } from 'react';
import type { ViewProps } from 'react-native';
import type { AnimationData } from './tintLayers';

/** Plays at once and for ever, in the size of its style. Another animation needs another `key`. */
export const VectorAnimation = ({
  animation,
  ...props
}: ViewProps & { animation: AnimationData }) => (
  <LottieView
    {...props}
    source={animation as ComponentProps<typeof LottieView>['source']}
    autoPlay
    loop
  />
);
