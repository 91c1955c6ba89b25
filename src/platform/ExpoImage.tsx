import { Image, type ImageProps } from 'expo-image';
import { reachSource } from './Image';

export type ExpoImageProps = ImageProps;

/** The image view that loads by priority, keeps what it has loaded, and dissolves into the next picture. */
export const ExpoImage = ({ source, accessibilityLabel = '', ...props }: ImageProps) => (
  // Without any text a browser's screen reader would read the address out.
  <Image {...props} accessibilityLabel={accessibilityLabel} source={reachSource(source)} />
);
