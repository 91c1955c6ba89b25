/*
 * Lays out the row with the reaction buttons at its start and the number of comments at its end.
 * The two halves are independent: either can be missing without moving the other. Taps go straight
 * to the caller, and no state is kept here.
 */
import { useTranslation } from '@/i18n/IntlProvider';
import { Icon } from '@/ui/icons/Icon';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { secondaryTextClass } from '@/ui/text/secondaryTextClass';
import type { PostReactionData, ReactionTap } from '../presenter/expandedPost';
import { ExpandedPostReactionView } from './ExpandedPostReactionView';

type ExpandedPostReactionCommentBarViewProps = {
  /**
   * Null leaves out the buttons. The comment count still sits at the end of the row, because its
   * automatic start margin takes up the free space.
   */
  reactionData: PostReactionData | null;
  onUpdateReaction: (tap: ReactionTap) => void;
  /**
   * False hides the icon and the number, even if there are comments.
   */
  commentsEnabled: boolean;
  commentCount?: number;
};

export function ExpandedPostReactionCommentBarView({
  reactionData,
  onUpdateReaction,
  commentsEnabled,
  commentCount = 0,
}: ExpandedPostReactionCommentBarViewProps) {
  const { __ } = useTranslation();
  return (
    <View className="flex-row-natural items-center min-h-11 px-4 py-2">
      {reactionData && (
        <ExpandedPostReactionView reactionData={reactionData} onUpdateReaction={onUpdateReaction} />
      )}
      {commentsEnabled && (
        <View className="flex-row-natural items-center gap-1 ms-auto">
          <Icon name="comment_outline" className={secondaryTextClass} />
          <AppText
            variant="body-sm"
            accessibilityLabel={`${__('Comments')}: ${commentCount}`}
            className={secondaryTextClass}
          >
            {commentCount}
          </AppText>
        </View>
      )}
    </View>
  );
}
