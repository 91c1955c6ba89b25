import { useTranslation } from '@/i18n/IntlProvider';
import { useAttachmentAttributes } from '@/surface/attachments/useAttachmentAttributes';
import { useLocalizedAttachmentType } from '@/surface/attachments/useLocalizedAttachmentType';
import type { WishDraft } from '@/surface/drafts/WishDraft';
import { PlainButton } from '@/ui/buttons/PlainButton';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { InlineHtmlText } from '@/ui/text/InlineHtmlText';
import { secondaryTextClass } from '@/ui/text/secondaryTextClass';
import { AttachmentThumbnail } from '../AttachmentThumbnail';

type WishDraftListItemViewProps = {
  draft: WishDraft;
  onPressOpen: () => void;
  onPressDelete: () => void;
};

export function WishDraftListItemView({ draft, ...actions }: WishDraftListItemViewProps) {
  const { __ } = useTranslation();
  const { subject, body, attachment } = draft;
  const { attachmentAttributes } = useAttachmentAttributes(attachment);
  const attachmentType = useLocalizedAttachmentType(attachmentAttributes);

  return (
    <View className="flex-row-natural gap-3 p-4 rounded-2xl bg-light-ui-100 dark:bg-dark-ui-100">
      <View className="flex-1">
        {(subject || (attachment && !body)) && (
          <AppText
            variant="body-bold"
            numberOfLines={1}
            className={subject ? '' : secondaryTextClass}
          >
            {subject ?? attachmentType ?? __('Attachment')}
          </AppText>
        )}
        {body && <InlineHtmlText body={body} variant="body-sm" numberOfLines={2} />}
        <View className="flex-row-natural flex-wrap gap-x-6 gap-y-3 mt-3">
          <PlainButton
            title={__('Open draft')}
            titleVariant="body-sm-bold"
            onPress={actions.onPressOpen}
          />
          <PlainButton
            title={__('Delete')}
            titleVariant="body-sm-bold"
            buttonStyle="danger"
            onPress={actions.onPressDelete}
          />
        </View>
      </View>
      {attachment && (
        <AttachmentThumbnail
          attributes={attachmentAttributes}
          className="bg-light-ui-200 dark:bg-dark-ui-200"
        />
      )}
    </View>
  );
}
