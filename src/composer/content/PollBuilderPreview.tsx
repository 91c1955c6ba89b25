import { useFormFactor } from '@/core/layout/useLayout';
import { useTranslation } from '@/i18n/IntlProvider';
import type { PollAttachmentProps } from '@/records/WishContent';
import { IconButton } from '@/ui/buttons/IconButton';
import { AppTextInput } from '@/ui/fields/AppTextInput';
import { inputResetStyle } from '@/ui/fields/inputResetStyle';
import { Icon } from '@/ui/icons/Icon';
import { Pressable, View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { useSeparatorStyles, useThemeMatcher } from '@/ui/theme/useTheme';

type PollBuilderPreviewProps = {
  pollData: PollAttachmentProps;
  onEditPoll: () => void;
  onRemovePoll: () => void;
  attachmentCaption: string;
  setAttachmentCaption: (caption: string) => void;
  onCaptionFocus: () => void;
};

/**
 * Shows the post's poll and lets the user edit it. A saved poll can't be edited, because other users may have voted.
 */
export function PollBuilderPreview({
  pollData,
  onEditPoll,
  onRemovePoll,
  attachmentCaption,
  setAttachmentCaption,
  onCaptionFocus,
}: PollBuilderPreviewProps) {
  const { __ } = useTranslation();
  const { matchThemeColor } = useThemeMatcher();
  const isPhone = useFormFactor() === 'mobile';
  const isSaved = pollData.poll_id !== undefined;
  const texts = [pollData.question, ...pollData.poll_choices.map((choice) => choice.choice_text)];
  const cardClassName = 'p-4 rounded-2xl bg-light-ui-200 dark:bg-dark-ui-200';

  return (
    <View className="gap-y-2">
      {isSaved ? (
        <View className={cardClassName}>
          <PollText poll={pollData} />
        </View>
      ) : (
        <View>
          <Pressable
            accessibilityLabel={__('Edit poll')}
            accessibilityHint={texts.join(', ')}
            className={cardClassName}
            onPress={onEditPoll}
          >
            <PollText poll={pollData} />
          </Pressable>
          <IconButton
            icon="pencil_outline"
            iconSize={16}
            buttonStyle="highlight"
            accessibilityLabel={__('Edit poll')}
            className="absolute bottom-3 end-3"
            onPress={onEditPoll}
          />
        </View>
      )}
      <View className="flex-row-natural items-center gap-x-2">
        <AppTextInput
          variant={isPhone ? 'body-copy' : 'body-lg'}
          multiline
          accessibilityLabel={__('Caption for poll')}
          placeholder={__('Add a caption')}
          placeholderTextColor={matchThemeColor('dark-text-300', 'light-text-300')}
          value={attachmentCaption}
          style={[{ flex: 1 }, inputResetStyle]}
          onFocus={onCaptionFocus}
          onChangeText={setAttachmentCaption}
        />
        <IconButton
          icon="delete"
          iconSize={isPhone ? 20 : 16}
          buttonStyle="highlight"
          accessibilityLabel={__('Remove')}
          className="w-10 h-10"
          onPress={onRemovePoll}
        />
      </View>
    </View>
  );
}

function PollText({ poll }: { poll: PollAttachmentProps }) {
  const isPhone = useFormFactor() === 'mobile';
  const separator = useSeparatorStyles();
  const variant = isPhone ? 'body-copy' : 'body-sm';
  return (
    <>
      <AppText variant={variant}>{poll.question}</AppText>
      {poll.poll_choices.map(({ choice_text: text }, index) => (
        <View key={index}>
          {index > 0 && <View style={separator} />}
          <View className="flex-row-natural items-center gap-x-2 py-2 pe-8">
            <Icon name="radio" size={16} />
            <AppText variant={variant} numberOfLines={isPhone ? 2 : undefined} className="flex-1">
              {text}
            </AppText>
          </View>
        </View>
      ))}
    </>
  );
}
