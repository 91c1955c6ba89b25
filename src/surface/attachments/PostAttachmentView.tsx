import type { ViewProps } from 'react-native';
import { View } from '@/ui/primitives';
import { classifyAttachmentContent } from './attachmentContent';
import { AttachmentPicture } from './AttachmentPicture';
import { useAttachmentAttributes } from './useAttachmentAttributes';

type PostAttachmentViewProps = ViewProps & { url: string };

/** An attachment on a post's card. It can't be edited or opened. */
export function PostAttachmentView({ url, ...props }: PostAttachmentViewProps) {
  const { attachmentAttributes: attributes, isAttachmentBroken } = useAttachmentAttributes(url);
  return (
    <View {...props}>
      <AttachmentPicture
        attributes={attributes}
        content={classifyAttachmentContent(attributes)}
        isLoading={!attributes && !isAttachmentBroken}
        className="rounded-lg"
      />
    </View>
  );
}
