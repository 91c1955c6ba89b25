import { ExpoImage, type ExpoImageProps } from '@/platform/ExpoImage';
import { useAnimationDuration } from '../motion/useAnimationDuration';
import { withClassName } from '../primitives';
import { withProcessedUrl } from './withProcessedUrl';

function FadeInImage(props: ExpoImageProps) {
  const duration = useAnimationDuration(200);
  return <ExpoImage transition={duration} {...props} />;
}

/** Shows a remote picture, requested in the size of this component. The picture fades in when it has loaded. */
export const ProcessedExpoImage = withProcessedUrl(withClassName(FadeInImage));
