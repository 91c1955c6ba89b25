import LottieView from 'lottie-react-native';
import type { ComponentProps } from 'react';
import type { ViewProps } from 'react-native';
import type { AnimationData } from './tintLayers';

/**
 * Plays a Lottie animation in a loop. Set its size in `style`. To switch to another animation, also change the `key`.
 */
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
