import type { ReactNode } from 'react';
import { useTranslation } from '@/i18n/IntlProvider';
import { ProcessedExpoImage } from '@/ui/images/ProcessedExpoImage';
import { View, type ClassName } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import type { AttachmentContent } from './attachmentContent';
import { getAttachmentLabel } from './getAttachmentLabel';
import type { DisplayAttributes } from './displayAttributes';
import { MetadataTagView } from './MetadataTagView';
import { useAttachmentFallbackImage } from './useAttachmentFallbackImage';

type AttachmentPictureProps = {
  attributes?: DisplayAttributes;
  content: AttachmentContent;
  isLoading?: boolean;
  className: ClassName;
  /** Rendered on top of the picture. */
  children?: ReactNode;
};

/** Shows an attachment's picture with a short label, such as "Video · 1:05". */
export function AttachmentPicture({
  attributes,
  content,
  isLoading = false,
  className,
  children,
}: AttachmentPictureProps) {
  const { __ } = useTranslation();
  const tailwind = useTailwind();
  const { source, aspectRatio } = usePictureSource(attributes, content);
  const label = getAttachmentLabel(content, attributes, __);

  return (
    <View
      className={[
        'overflow-hidden bg-light-ui-200 dark:bg-dark-ui-200',
        className,
        content.type === 'corkel' && 'rounded-be-[56px]',
      ]}
    >
      <View style={{ minHeight: 164 }}>
        {!isLoading && (
          <>
            {/* This view gives the picture its height. Don't set the aspect ratio on the parent instead, because its
                minimum height would then make it too wide on iOS and Android. */}
            <View style={{ aspectRatio }} />
            <ProcessedExpoImage
              source={source}
              processOptions={content.type === 'document' ? topOfPage : uncropped}
              className="absolute inset-0"
            />
          </>
        )}
      </View>
      {label !== '' && (
        <MetadataTagView
          style={tailwind('absolute bottom-0 start-0 max-w-full')}
          contentContainerStyle={tailwind('ps-2')}
        >
          <AppText variant="body-xs" numberOfLines={1}>
            {label}
          </AppText>
        </MetadataTagView>
      )}
      {children}
    </View>
  );
}

const uncropped = { crop: '' } as const;
/** Crops the first page of a document at the bottom, because its title is at the top. */
const topOfPage = { crop: 'lfill', gravity: 'north' } as const;

function usePictureSource(attributes: DisplayAttributes | undefined, content: AttachmentContent) {
  const fallback = useAttachmentFallbackImage(attributes, content);
  const { image_url: uri = '', image_aspect_ratio: ownRatio } = attributes ?? {};
  if (!uri || uri.startsWith('data:')) return fallback;

  const ratios: Partial<Record<AttachmentContent['type'], number>> = {
    image: ownRatio,
    audio: 1,
    document: 2,
  };
  return { source: { uri }, aspectRatio: ratios[content.type] };
}
