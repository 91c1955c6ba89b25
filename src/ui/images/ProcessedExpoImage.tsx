import { ExpoImage, type ExpoImageProps } from '@/platform/ExpoImage';
import { useAnimationDuration } from '../motion/useAnimationDuration';
import { withClassName } from '../primitives';
import { withProcessedUrl } from './withProcessedUrl';

function FadeInImage(props: ExpoImageProps) {
  const duration = useAnimationDuration(200);
  return <ExpoImage transition={duration} {...props} />;
}

/** Loads a remote picture at exactly the size of this component. */
export const ProcessedExpoImage = withProcessedUrl(withClassName(FadeInImage));
