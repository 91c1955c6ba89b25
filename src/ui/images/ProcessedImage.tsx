import { Image } from '../primitives';
import { withProcessedUrl } from './withProcessedUrl';

/** Like `ProcessedExpoImage`, but based on React Native's own image component. */
export const ProcessedImage = withProcessedUrl(Image);
