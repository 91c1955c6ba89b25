import type { ReactNode } from 'react';
import { useTranslation } from '@/i18n/IntlProvider';
import { ProcessedExpoImage } from '@/ui/images/ProcessedExpoImage';
import { View, type ClassName } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import type { AttachmentContent } from './attachmentContent';
import { attachmentTag } from './attachmentTag';
import type { DisplayAttributes } from './displayAttributes';
import { MetadataTagView } from './MetadataTagView';
import { useAttachmentFallbackImage } from './useAttachmentFallbackImage';

type AttachmentPictureProps = {
  attributes?: DisplayAttributes;
  content: AttachmentContent;
  isLoading?: boolean;
  className: ClassName;
  /** Lies over the picture. */
  children?: ReactNode;
};

/** The picture of what is attached to a post, with a word on what it is. */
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
  const tag = attachmentTag(content, attributes, __);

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
            {/* Not on the picture itself: a device keeps the ratio of a view by widening it to its least height. */}
            <View style={{ aspectRatio }} />
            <ProcessedExpoImage
              source={source}
              processOptions={wholePicture}
              className="absolute inset-0"
            />
          </>
        )}
      </View>
      {tag !== '' && (
        <MetadataTagView
          style={tailwind('absolute bottom-0 start-0 max-w-full')}
          contentContainerStyle={tailwind('ps-2')}
        >
          <AppText variant="body-xs" numberOfLines={1}>
            {tag}
          </AppText>
        </MetadataTagView>
      )}
      {children}
    </View>
  );
}

const wholePicture = { crop: '' } as const;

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
