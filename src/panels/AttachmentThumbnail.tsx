import type { ReactNode } from 'react';
import type { DisplayAttributes } from '@/surface/attachments/displayAttributes';
import { ProcessedExpoImage } from '@/ui/images/ProcessedExpoImage';
import { type ClassName, View } from '@/ui/primitives';

type AttachmentThumbnailProps = {
  /**
   * The result of `useAttachmentAttributes`, or undefined while it loads. Don't pass a `width` to that hook, because
   * the board's cards share its result and would then show a small, blurry picture.
   */
  attributes?: DisplayAttributes;
  className?: ClassName;
  /** Rendered on top of the picture. */
  children?: ReactNode;
};

export function AttachmentThumbnail({ attributes, className, children }: AttachmentThumbnailProps) {
  const uri = attributes?.original_image_url;
  return (
    <View
      className={['w-14 h-14 items-center justify-center rounded-xl overflow-hidden', className]}
    >
      {uri && (
        <ProcessedExpoImage source={{ uri }} recyclingKey={uri} className="absolute inset-0" />
      )}
      {children}
    </View>
  );
}
