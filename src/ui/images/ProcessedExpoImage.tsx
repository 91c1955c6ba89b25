import { ExpoImage, type ExpoImageProps } from '@/platform/ExpoImage';
import { useAnimationDuration } from '../motion/useAnimationDuration';
import { withClassName } from '../primitives';
import { withProcessedUrl } from './withProcessedUrl';

function DissolvingImage(props: ExpoImageProps) {
  const duration = useAnimationDuration(200);
  return <ExpoImage transition={duration} {...props} />;
}

/** A remote picture in the size at which it is drawn. It dissolves in as it arrives. */
export const ProcessedExpoImage = withProcessedUrl(withClassName(DissolvingImage));
