import { memo } from 'react';
import { useWindowDimensions } from 'react-native';
import { ProcessedExpoImage } from '@/ui/images/ProcessedExpoImage';
import type { ClassName } from '@/ui/primitives';
import {
  PREVIEW_IMAGE_MAX_HEIGHT,
  PREVIEW_IMAGE_MAX_WIDTH,
  STANDARD_SCREEN_WIDTH,
} from './form/settingsConstants';

type ChoicePictureProps = {
  uri: string;
  /** For a view that shows one thing after another. */
  recyclingKey?: string;
  isBlurred?: boolean;
  className?: ClassName;
};

const whole = { crop: '' } as const;
const blurred = { crop: '', effect: 'blur:5' } as const;

/** What can be chosen, or was. It is not drawn again with each choice, or all pictures would be looked at anew. */
export const ChoicePicture = memo(function ChoicePicture({
  uri,
  recyclingKey,
  isBlurred = false,
  className,
}: ChoicePictureProps) {
  return (
    <ProcessedExpoImage
      source={{ uri }}
      recyclingKey={recyclingKey}
      processOptions={isBlurred ? blurred : whole}
      contentFit="cover"
      priority="high"
      className={className}
    />
  );
});

/** Of the chosen picture at the top of a window. */
export function usePreviewSize() {
  const { width } = useWindowDimensions();
  const share = Math.min(1, width / STANDARD_SCREEN_WIDTH);
  return { width: share * PREVIEW_IMAGE_MAX_WIDTH, height: share * PREVIEW_IMAGE_MAX_HEIGHT };
}
