import { useMemo } from 'react';
import type { ViewProps } from 'react-native';
import { useTranslation } from '@/i18n/IntlProvider';
import { ProcessedExpoImage } from '@/ui/images/ProcessedExpoImage';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { classifyAttachmentContent, type AttachmentContent } from './attachmentContent';
import { attachmentTag } from './attachmentTag';
import type { DisplayAttributes } from './displayAttributes';
import { MetadataTagView } from './MetadataTagView';
import { useAttachmentAttributes } from './useAttachmentAttributes';
import { useAttachmentFallbackImage } from './useAttachmentFallbackImage';

type PostAttachmentViewProps = ViewProps & { url: string };

/** The picture of what is attached to a post, with a word on what it is. */
export function PostAttachmentView({ url, ...props }: PostAttachmentViewProps) {
  const { __ } = useTranslation();
  const { attachmentAttributes: attributes, isAttachmentBroken } = useAttachmentAttributes(url);
  const content = classifyAttachmentContent(attributes);
  const { source, aspectRatio } = useAttachmentPicture(attributes, content);
  const tag = attachmentTag(content, attributes, __);

  return (
    <View {...props}>
      <View
        className={[
          'rounded-lg overflow-hidden bg-light-ui-200 dark:bg-dark-ui-200',
          content.type === 'corkel' && 'rounded-br-[56px]',
        ]}
      >
        {attributes || isAttachmentBroken ? (
          <ProcessedExpoImage
            source={source}
            processOptions={wholePicture}
            style={{ width: '100%', minHeight: 164, aspectRatio }}
          />
        ) : (
          <View style={{ minHeight: 164 }} />
        )}
        {tag !== '' && (
          <MetadataTagView
            style={{ position: 'absolute', bottom: 0, left: 0, maxWidth: '100%' }}
            contentContainerStyle={{ paddingLeft: 8 }}
          >
            <AppText variant="body-xs" numberOfLines={1}>
              {tag}
            </AppText>
          </MetadataTagView>
        )}
      </View>
    </View>
  );
}

const wholePicture = { crop: '' } as const;

function useAttachmentPicture(
  attributes: DisplayAttributes | undefined,
  content: AttachmentContent,
) {
  const fallback = useAttachmentFallbackImage(attributes, content);
  const { image_url: uri = '', image_aspect_ratio: ownRatio } = attributes ?? {};
  const source = useMemo(() => ({ uri }), [uri]);
  if (!uri || uri.startsWith('data:')) return fallback;

  const ratios: Partial<Record<AttachmentContent['type'], number>> = {
    image: ownRatio,
    audio: 1,
    document: 2,
  };
  return { source, aspectRatio: ratios[content.type] };
}
