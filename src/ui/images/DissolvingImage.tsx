import { ExpoImage, type ExpoImageProps } from '@/platform/ExpoImage';
import { useAnimationDuration } from '../motion/useAnimationDuration';

export function DissolvingImage(props: ExpoImageProps) {
  const duration = useAnimationDuration(200);
  return <ExpoImage transition={duration} {...props} />;
}
