import { useWindowDimensions } from 'react-native';
import { ProcessedExpoImage } from '@/ui/images/ProcessedExpoImage';
import type { ClassName } from '@/ui/primitives';
import {
  PREVIEW_IMAGE_MAX_HEIGHT,
  PREVIEW_IMAGE_MAX_WIDTH,
  STANDARD_SCREEN_WIDTH,
} from './form/settingsConstants';

type OptionImageProps = {
  uri: string;
  /**
   * In a list that reuses its views, pass a key that is unique to the picture. Otherwise, the previous picture stays
   * visible while this one loads.
   */
  recyclingKey?: string;
  isBlurred?: boolean;
  className?: ClassName;
};

const unblurred = { crop: '' } as const;
const blurred = { crop: '', effect: 'blur:5' } as const;

export const OptionImage = ({
  uri,
  recyclingKey,
  isBlurred = false,
  className,
}: OptionImageProps) => (
  <ProcessedExpoImage
    source={{ uri }}
    recyclingKey={recyclingKey}
    processOptions={isBlurred ? blurred : unblurred}
    contentFit="cover"
    priority="high"
    className={className}
  />
);

/** Returns the size of the chosen picture at the top of a settings panel. */
export function usePreviewSize() {
  const { width } = useWindowDimensions();
  const scale = Math.min(1, width / STANDARD_SCREEN_WIDTH);
  return { width: scale * PREVIEW_IMAGE_MAX_WIDTH, height: scale * PREVIEW_IMAGE_MAX_HEIGHT };
}
