import { useTranslation } from '@/i18n/IntlProvider';
import { Icon } from '@/ui/icons/Icon';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { secondaryTextClass } from '@/ui/text/secondaryTextClass';
import { ReactionView, type ReactionViewProps } from './ReactionView';

type PostReactionsAndCommentsViewProps = Omit<ReactionViewProps, 'reactionData'> & {
  reactionData?: ReactionViewProps['reactionData'] | null;
  comments?: readonly unknown[];
  commentsEnabled: boolean;
};

const noReactions = { sum: 0, totalReactionsCount: 0, reactionType: 'like' } as const;

export function PostReactionsAndCommentsView({
  reactionData = noReactions,
  reactionsEnabled,
  onPressReaction,
  comments = [],
  commentsEnabled,
}: PostReactionsAndCommentsViewProps) {
  const { __ } = useTranslation();
  return (
    <View className="flex-row-natural items-center">
      {reactionData && (
        <ReactionView
          reactionData={reactionData}
          reactionsEnabled={reactionsEnabled}
          onPressReaction={onPressReaction}
        />
      )}
      {(commentsEnabled || comments.length > 0) && (
        <View className="flex-row-natural items-center gap-1 ms-auto">
          <Icon name="comment_outline" size={18} className={secondaryTextClass} />
          <AppText
            variant="body-12-16"
            accessibilityLabel={`${__('Comments')}: ${comments.length}`}
            className={secondaryTextClass}
          >
            {comments.length}
          </AppText>
        </View>
      )}
    </View>
  );
}
