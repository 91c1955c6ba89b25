import type { ReactNode } from 'react';
import type { DisplayAttributes } from '@/surface/attachments/displayAttributes';
import { ProcessedExpoImage } from '@/ui/images/ProcessedExpoImage';
import { type ClassName, View } from '@/ui/primitives';

type AttachmentThumbnailProps = {
  /** Nothing until they are known. Whoever asks for them names no width, since the board's cards share the answer. */
  attributes?: DisplayAttributes;
  className?: ClassName;
  /** Lies over the picture. */
  children?: ReactNode;
};

/** A small square with the picture of what is attached to a post, if it has one. */
export function AttachmentThumbnail({ attributes, className, children }: AttachmentThumbnailProps) {
  const uri = attributes?.original_image_url;
  return (
    <View
      className={['w-14 h-14 items-center justify-center rounded-xl overflow-hidden', className]}
    >
      {uri && <ProcessedExpoImage source={{ uri }} className="absolute inset-0" />}
      {children}
    </View>
  );
}
