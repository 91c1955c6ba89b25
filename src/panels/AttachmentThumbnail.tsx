import type { ReactNode } from 'react';
import type { DisplayAttributes } from '@/surface/attachments/displayAttributes';
import { ProcessedExpoImage } from '@/ui/images/ProcessedExpoImage';
import { type ClassName, View } from '@/ui/primitives';

type AttachmentThumbnailProps = {
  /**
   * Undefined while loading. Don't request these with a `width`, because the board's cards use the same cached
   * response.
   */
  attributes?: DisplayAttributes;
  className?: ClassName;
  /** Rendered on top of the picture. */
  children?: ReactNode;
};

/** A small square thumbnail of a post's attachment. It stays empty if the attachment has no picture. */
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
