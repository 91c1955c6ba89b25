import { Image } from '../primitives';
import { withProcessedUrl } from './withProcessedUrl';

/** A remote picture in the size at which it is drawn, in the toolkit's plain image view. */
export const ProcessedImage = withProcessedUrl(Image);
