/*
 * Maps a post's reaction data to a list of button descriptions, then draws them all with the same
 * markup. Keeping the mapping free of React lets it be tested without rendering. The description
 * already holds the tap that a press will send, so the component passes it on without looking at
 * the reaction type. A like or vote tap carries the action to perform, while star and grade taps
 * carry none.
 */
import { useTranslation } from '@/i18n/IntlProvider';
import { N__ } from '@/i18n/runtime';
import { PressableOpacity } from '@/ui/buttons/PressableOpacity';
import { resolveHitSlop } from '@/ui/buttons/tappableArea';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { secondaryTextClass } from '@/ui/text/secondaryTextClass';
import type { PostReactionData, ReactionTap } from '../presenter/expandedPost';

type Control = {
  /**
   * An untranslated message, which is translated when the button is drawn. It is also the React
   * key, so the labels within one list must differ.
   */
  label: string;
  /**
   * The order matters: the view takes index 0 if the user has reacted and index 1 otherwise.
   */
  icons: [own: IconName, others: IconName];
  isOwn: boolean;
  text: string;
  tap: ReactionTap;
};

/** Returns the buttons for reacting to a post. Their numbers are the total or the average of all users' reactions. */
export function getReactionControls(data: PostReactionData): Control[] {
  // There is no default case, so with strict type checks the compiler reports a new reaction type
  // that isn't handled here.
  switch (data.type) {
    case 'like':
      return [
        {
          label: N__('Like'),
          icons: ['heart_filled', 'heart_outline'],
          isOwn: data.selfLiked,
          text: `${data.likes}`,
          tap: { type: 'like', action: data.selfLiked ? 'unlike' : 'like' },
        },
      ];
    // Pressing the chosen vote removes it, and pressing the other one switches directly. With
    // `selfVote` "upvote", the first button sends "remove" and the second sends "downvote".
    case 'vote': {
      const hasUpvoted = data.selfVote === 'upvote';
      const hasDownvoted = data.selfVote === 'downvote';
      return [
        {
          label: N__('Vote up'),
          icons: ['thumb_up_filled', 'thumb_up_outline'],
          isOwn: hasUpvoted,
          text: `${data.upvotes}`,
          tap: { type: 'vote', action: hasUpvoted ? 'remove' : 'upvote' },
        },
        {
          label: N__('Vote down'),
          icons: ['thumb_down_filled', 'thumb_down_outline'],
          isOwn: hasDownvoted,
          text: `${data.downvotes}`,
          tap: { type: 'vote', action: hasDownvoted ? 'remove' : 'downvote' },
        },
      ];
    }
    // Rounds to two decimals and drops trailing zeros: an average of 10 / 3 gives 333 / 100, shown
    // as "3.33", while 3.5 stays "3.5". The tap has no action, so `useReactionTap` sends nothing
    // for it.
    case 'star':
      return [
        {
          label: N__('Rate Post'),
          icons: ['star_filled', 'star_outline'],
          isOwn: data.selfStars !== null,
          text: `${Math.round(data.stars * 100) / 100}`,
          tap: { type: 'star' },
        },
      ];
    // An average of 6.5 with a maximum of 10 shows as "7/10", and 7 without a maximum as "7". The
    // filter compares with null rather than testing for truth, so an average of 0 is still shown
    // as "0/10".
    case 'grade':
      return [
        {
          label: N__('Grade'),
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

/** The buttons for reacting to a post. Their numbers change only when the board's web page reports new ones. */
export function ExpandedPostReactionView({
  reactionData,
  onUpdateReaction,
}: ExpandedPostReactionViewProps) {
  const { __ } = useTranslation();
  return (
    <View className="flex-row-natural items-center gap-5">
      {getReactionControls(reactionData).map(({ label, icons, isOwn, text, tap }) => (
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
            className={isOwn ? 'text-selection-light dark:text-selection-dark' : secondaryTextClass}
          />
          <AppText variant="body-sm" className={secondaryTextClass}>
            {text}
          </AppText>
        </PressableOpacity>
      ))}
    </View>
  );
}
