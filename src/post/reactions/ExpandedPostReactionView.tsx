import { useTranslation } from '@/i18n/IntlProvider';
import { PressableOpacity } from '@/ui/buttons/PressableOpacity';
import { resolveHitSlop } from '@/ui/buttons/tappableArea';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { secondaryText } from '@/ui/text/secondaryText';
import type { PostReactionData, ReactionTap } from '../presenter/expandedPost';

type Control = {
  label: string;
  icons: [own: IconName, others: IconName];
  isOwn: boolean;
  text: string;
  tap: ReactionTap;
};

/** What can be pressed for each kind of reaction. The numbers are those of all people together. */
export function reactionControls(data: PostReactionData): Control[] {
  switch (data.type) {
    case 'like':
      return [
        {
          label: 'Like',
          icons: ['heart_filled', 'heart_outline'],
          isOwn: data.selfLiked,
          text: `${data.likes}`,
          tap: { type: 'like', action: data.selfLiked ? 'unlike' : 'like' },
        },
      ];
    case 'vote': {
      const hasUpvoted = data.selfVote === 'upvote';
      const hasDownvoted = data.selfVote === 'downvote';
      return [
        {
          label: 'Vote up',
          icons: ['thumb_up_filled', 'thumb_up_outline'],
          isOwn: hasUpvoted,
          text: `${data.upvotes}`,
          tap: { type: 'vote', action: hasUpvoted ? 'remove' : 'upvote' },
        },
        {
          label: 'Vote down',
          icons: ['thumb_down_filled', 'thumb_down_outline'],
          isOwn: hasDownvoted,
          text: `${data.downvotes}`,
          tap: { type: 'vote', action: hasDownvoted ? 'remove' : 'downvote' },
        },
      ];
    }
    case 'star':
      return [
        {
          label: 'Rate',
          icons: ['star_filled', 'star_outline'],
          isOwn: data.selfStars !== null,
          text: `${Math.round(data.stars * 100) / 100}`,
          tap: { type: 'star' },
        },
      ];
    case 'grade':
      return [
        {
          label: 'Grade',
          icons: ['grade_filled', 'grade_outline'],
          isOwn: data.selfGrade !== null,
          text: [Math.round(data.grade), data.maxGrade].filter((part) => part != null).join('/'),
          tap: { type: 'grade' },
        },
      ];
  }
}

type ExpandedPostReactionViewProps = {
  reactionData: PostReactionData;
  onUpdateReaction: (tap: ReactionTap) => void;
};

/** Changes nothing by itself: the new numbers come with what the board's page tells next. */
export function ExpandedPostReactionView({
  reactionData,
  onUpdateReaction,
}: ExpandedPostReactionViewProps) {
  const { __ } = useTranslation();
  return (
    <View className="flex-row-natural items-center gap-5">
      {reactionControls(reactionData).map(({ label, icons, isOwn, text, tap }) => (
        <PressableOpacity
          key={label}
          accessibilityRole="button"
          accessibilityLabel={`${__(label)} ${text}`}
          accessibilityState={{ selected: isOwn }}
          pressedOpacity={0.4}
          hitSlop={resolveHitSlop(24)}
          className="flex-row-natural items-center gap-1"
          onPress={() => onUpdateReaction(tap)}
        >
          <Icon
            name={icons[isOwn ? 0 : 1]}
            className={isOwn ? 'text-selection-light dark:text-selection-dark' : secondaryText}
          />
          <AppText variant="body-sm" className={secondaryText}>
            {text}
          </AppText>
        </PressableOpacity>
      ))}
    </View>
  );
}
