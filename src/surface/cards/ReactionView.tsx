import type { ReactNode } from 'react';
import { useTranslation } from '@/i18n/IntlProvider';
import type { ReactionType } from '@/records/ReactionType';
import { PressableOpacity } from '@/ui/buttons/PressableOpacity';
import { resolveHitSlop } from '@/ui/buttons/tappableArea';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { secondaryTextClass } from '@/ui/text/secondaryTextClass';
import { getStarRating, getVoteCounts } from './reactionCounts';

export type ReactionData = {
  reactionType: ReactionType;
  sum: number;
  totalReactionsCount: number;
  userReaction?: { value: number } | null;
};

export type ReactionViewProps = {
  reactionData: ReactionData;
  reactionsEnabled: boolean;
  onPressReaction: () => void;
};

const views: Partial<Record<ReactionType, (props: ReactionViewProps) => ReactNode>> = {
  like: ReactionLikeView,
  vote: ReactionVoteView,
  star: ReactionStarView,
  grade: ReactionGradeView,
};

export function ReactionView(props: ReactionViewProps) {
  const { reactionData, reactionsEnabled } = props;
  const TypeView = views[reactionData.reactionType];
  const isShown = reactionsEnabled || reactionData.totalReactionsCount > 0;
  return TypeView && isShown ? <TypeView {...props} /> : null;
}

function ReactionLikeView({ reactionData, reactionsEnabled, onPressReaction }: ReactionViewProps) {
  const { __ } = useTranslation();
  const hasLiked = Boolean(reactionData.userReaction);
  return (
    <ReactionButton
      label={`${__('Like')} ${reactionData.totalReactionsCount}`}
      isChosen={hasLiked}
      onPress={reactionsEnabled ? onPressReaction : undefined}
    >
      <ReactionIcon name={hasLiked ? 'heart_filled' : 'heart_outline'} isChosen={hasLiked} />
      <ReactionText>{reactionData.totalReactionsCount}</ReactionText>
    </ReactionButton>
  );
}

function ReactionVoteView({ reactionData, reactionsEnabled, onPressReaction }: ReactionViewProps) {
  const { __ } = useTranslation();
  const votes = getVoteCounts(reactionData);
  const value = reactionData.userReaction?.value;
  const onPress = reactionsEnabled ? onPressReaction : undefined;
  return (
    <View className="flex-row-natural items-center gap-4">
      <View className="flex-row-natural items-center gap-1">
        <ReactionButton label={__('Vote up')} isChosen={value === 1} onPress={onPress}>
          <ReactionIcon
            name={value === 1 ? 'thumb_up_filled' : 'thumb_up_outline'}
            isChosen={value === 1}
          />
        </ReactionButton>
        <ReactionText>{votes.up}</ReactionText>
      </View>
      <View className="flex-row-natural items-center gap-1">
        <ReactionButton label={__('Vote down')} isChosen={value === -1} onPress={onPress}>
          <ReactionIcon
            name={value === -1 ? 'thumb_down_filled' : 'thumb_down_outline'}
            isChosen={value === -1}
          />
        </ReactionButton>
        <ReactionText>{votes.down}</ReactionText>
      </View>
    </View>
  );
}

function ReactionStarView({ reactionData, reactionsEnabled, onPressReaction }: ReactionViewProps) {
  const { __ } = useTranslation();
  if (!reactionData.userReaction && reactionsEnabled) {
    return (
      <ReactionButton onPress={onPressReaction}>
        <ReactionIcon name="star_outline" />
        <ReactionText>{__('Rate')}</ReactionText>
      </ReactionButton>
    );
  }
  const { average, full, hasHalf } = getStarRating(reactionData);
  return (
    <View className="flex-row-natural items-center">
      {Array.from({ length: full }, (_, star) => (
        <ReactionIcon key={star} name="star_filled" isChosen />
      ))}
      {hasHalf && <ReactionIcon name="star_half" isChosen />}
      <ReactionText>({average})</ReactionText>
    </View>
  );
}

function ReactionGradeView({ reactionData, reactionsEnabled, onPressReaction }: ReactionViewProps) {
  const { __ } = useTranslation();
  if (!reactionData.userReaction && reactionsEnabled) {
    return (
      <ReactionButton onPress={onPressReaction}>
        <ReactionIcon name="checkbox_person_outline" />
        <ReactionText>{__('Grade')}</ReactionText>
      </ReactionButton>
    );
  }
  return (
    <View className="flex-row-natural items-center gap-1">
      <ReactionIcon name="checkbox-filled-check" isChosen />
      <ReactionText>{reactionData.sum}/100</ReactionText>
    </View>
  );
}

type ReactionButtonProps = {
  label?: string;
  isChosen?: boolean;
  /** If undefined, the button is disabled. */
  onPress?: () => void;
  children: ReactNode;
};

const ReactionButton = ({ label, isChosen, onPress, children }: ReactionButtonProps) => (
  <PressableOpacity
    accessibilityRole="button"
    accessibilityLabel={label}
    accessibilityState={{ selected: isChosen, disabled: !onPress }}
    disabled={!onPress}
    hitSlop={resolveHitSlop(18)}
    className="flex-row-natural items-center gap-1"
    onPress={onPress}
  >
    {children}
  </PressableOpacity>
);

const ReactionIcon = ({ name, isChosen }: { name: IconName; isChosen?: boolean }) => (
  <Icon
    name={name}
    size={18}
    className={isChosen ? 'text-selection-light dark:text-selection-dark' : secondaryTextClass}
  />
);

const ReactionText = ({ children }: { children: ReactNode }) => (
  <AppText variant="body-12-16" className={secondaryTextClass}>
    {children}
  </AppText>
);
