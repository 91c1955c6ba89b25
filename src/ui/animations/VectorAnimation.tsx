import LottieView from 'lottie-react-native';
import type { ComponentProps } from 'react';
import type { ViewProps } from 'react-native';
import type { AnimationData } from './tintLayers';

/** Plays an animation in a loop, in the size set by `style`. Change the `key` to play another animation. */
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
