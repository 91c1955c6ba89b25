import type { Ref } from 'react';
import type { TextInputProps, ViewProps } from 'react-native';
import { useTranslation } from '@/i18n/IntlProvider';
import { AttachmentPicture } from '@/surface/attachments/AttachmentPicture';
import { classifyAttachmentContent } from '@/surface/attachments/attachmentContent';
import type { DisplayAttributes } from '@/surface/attachments/displayAttributes';
import { resolveHitSlop } from '@/ui/buttons/tappableArea';
import { Pressable, View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { secondaryTextClass } from '@/ui/text/secondaryTextClass';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { ThemedBlurView } from '@/ui/ThemedBlurView';
import type { AttachmentStatus } from '../store/PostModalState';
import { TextEditor, type CaretEvent, type TextEditorHandle } from './TextEditor';

type PostAttachmentViewProps = ViewProps & {
  captionField: Ref<TextEditorHandle>;
  attachmentStatus: AttachmentStatus;
  attachmentCaption: string;
  setAttachmentCaption: (caption: string) => void;
  removeAttachment: () => void;
  onCaptionFocus: () => void;
  /** Called with the caption's position inside this view. */
  onCaptionTextLayout: TextInputProps['onLayout'];
  onCaptionTextSelectionChange: (event: CaretEvent) => void;
  onCaptionSubmitEditing: () => void;
};

/** Shows the post's attachment and its caption. Renders nothing until the attachment's details have loaded. */
export function PostAttachmentView({
  captionField,
  attachmentStatus,
  attachmentCaption,
  setAttachmentCaption,
  removeAttachment,
  onCaptionFocus,
  onCaptionTextLayout,
  onCaptionTextSelectionChange,
  onCaptionSubmitEditing,
  ...props
}: PostAttachmentViewProps) {
  const { __ } = useTranslation();
  const tailwind = useTailwind();

  if (attachmentStatus.type !== 'uploaded') return null;
  const { attributes } = attachmentStatus;

  return (
    <View {...props}>
      <AttachmentPicture
        attributes={attributes}
        content={contentOf(attributes)}
        className="rounded-2xl"
      >
        <Pressable
          accessibilityRole="button"
          hitSlop={resolveHitSlop({ height: 25 })}
          className="absolute bottom-2 end-2 rounded-lg overflow-hidden"
          onPress={removeAttachment}
        >
          <ThemedBlurView blurMethod="none" style={tailwind('px-2 py-1')}>
            <AppText variant="body-xs-bold" className={secondaryTextClass}>
              {__('Remove')}
            </AppText>
          </ThemedBlurView>
        </Pressable>
      </AttachmentPicture>
      <TextEditor
        ref={captionField}
        value={attachmentCaption}
        variant="body-sm"
        placeholder={__('Add a caption')}
        style={tailwind([secondaryTextClass, 'py-2'])}
        onFocus={onCaptionFocus}
        onChangeText={setAttachmentCaption}
        onLayout={onCaptionTextLayout}
        onSelectionChange={onCaptionTextSelectionChange}
        onSubmitEditing={onCaptionSubmitEditing}
      />
    </View>
  );
}

/** Removes the duration of a recording, because it is shown only on the board, not in the composer. */
function contentOf(attributes: DisplayAttributes) {
  const content = classifyAttachmentContent(attributes);
  return content.type === 'audio' ? { ...content, duration: undefined } : content;
}
