import { Image, type ImageProps } from 'expo-image';
import { getReachableSource } from './Image';

export type ExpoImageProps = ImageProps;

/**
 * Use this instead of React Native's `Image` for pictures that need a loading priority, caching or a transition when
 * the source changes.
 */
export const ExpoImage = ({ source, accessibilityLabel = '', ...props }: ImageProps) => (
  // Always pass a label, even an empty one. Otherwise, screen readers in browsers would read the image's URL aloud.
  <Image {...props} accessibilityLabel={accessibilityLabel} source={getReachableSource(source)} />
);
