import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { useCallback, useMemo, useState } from 'react';
import { RefreshControl } from 'react-native';
import Animated, {
  interpolate,
  runOnJS,
  useAnimatedReaction,
  useAnimatedStyle,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslation } from '@/i18n/IntlProvider';
import { outOfReach } from '@/platform/outOfReach';
import { useScrollPlace } from '@/surface/lists/useScrollPlace';
import { IconButton } from '@/ui/buttons/IconButton';
import { resolveHitSlop } from '@/ui/buttons/tappableArea';
import { TextButton } from '@/ui/buttons/TextButton';
import { ItemSeparator } from '@/ui/fields/ItemSeparator';
import { BaseHeader } from '@/ui/headers/BaseHeader';
import { LoadingSpinner } from '@/ui/loading/LoadingSpinner';
import { View } from '@/ui/primitives';
import { LoadFailure } from '@/ui/status/LoadFailure';
import { AppText } from '@/ui/text/AppText';
import { secondaryText } from '@/ui/text/secondaryText';
import {
  type Activities,
  type ActivityPanelItem,
  type DateCategory,
  SORTED_DATE_CATEGORIES,
} from './activityEntries';
import { ActivityPanelItemView } from './ActivityPanelItemView';

type ActivityPanelViewProps = {
  followerCount: number;
  isUserFollowing: boolean;
  onPressToggleFollowing: () => void;
  activities: Activities;
  isLoading: boolean;
  /** Given when posts are missing that did not come. */
  onTryAgain?: () => void;
  onPressActivity: (activity: ActivityPanelItem) => void;
  onRequestClose: () => void;
};

type Row =
  | { type: 'title'; category: DateCategory }
  | { type: 'entry'; activity: ActivityPanelItem; isFirst: boolean; isLast: boolean };

/** The titles of the days and their entries as one list, of which only the visible part is drawn. */
const rowsOf = (activities: Activities): Row[] =>
  SORTED_DATE_CATEGORIES.flatMap((category) => {
    const entries = activities[category];
    if (entries.length === 0) return [];
    return [
      { type: 'title', category },
      ...entries.map((activity, place): Row => ({
        type: 'entry',
        activity,
        isFirst: place === 0,
        isLast: place === entries.length - 1,
      })),
    ];
  });

/** What is new on a board, below a card that says who follows it. */
export function ActivityPanelView({
  activities,
  isLoading,
  onTryAgain,
  onPressActivity,
  onRequestClose,
  ...follow
}: ActivityPanelViewProps) {
  const { __ } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  const { scrollView, scrollOffset } = useScrollPlace();
  const isScrolled = useIsBeyond(fadeStart, scrollOffset);
  const rows = useMemo(() => rowsOf(activities), [activities]);
  const followScrolling = useCallback(
    (list: FlashListRef<Row> | null) => {
      if (list) scrollView(list.getNativeScrollRef() as Animated.ScrollView);
    },
    [scrollView],
  );

  return (
    <View className="flex-1">
      <BaseHeader
        style={{ paddingHorizontal: 16, paddingVertical: 12 }}
        LeadingContent={
          <IconButton
            icon="close"
            hitSlop={resolveHitSlop(32)}
            accessibilityLabel={__('Close')}
            className="h-8"
            onPress={onRequestClose}
          />
        }
        CenterContent={__('Activity')}
        // Only while it is seen, it takes room from the title.
        TrailingContent={
          isScrolled ? <CornerButton {...follow} scrollOffset={scrollOffset} /> : undefined
        }
      />
      <FlashList
        ref={followScrolling}
        data={rows}
        keyExtractor={(row) => (row.type === 'title' ? row.category : `${row.activity.id}`)}
        getItemType={({ type }) => type}
        renderItem={({ item }) => <ActivityRow row={item} onPressActivity={onPressActivity} />}
        ListHeaderComponent={<FollowCard {...follow} />}
        ListEmptyComponent={onTryAgain ? undefined : isLoading ? WaitingForActivity : NoActivity}
        ListFooterComponent={onTryAgain && <LoadFailure onTryAgain={onTryAgain} />}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{ paddingHorizontal: 12, paddingBottom: Math.max(bottom, 12) }}
        // The board's channel brings all news by itself.
        refreshControl={<RefreshControl refreshing={false} />}
      />
    </View>
  );
}

type FollowProps = Pick<
  ActivityPanelViewProps,
  'followerCount' | 'isUserFollowing' | 'onPressToggleFollowing'
>;

function FollowButton({
  isUserFollowing,
  onPressToggleFollowing,
  scale,
}: Omit<FollowProps, 'followerCount'> & { scale?: 'sm' }) {
  const { __ } = useTranslation();
  return (
    <TextButton
      title={isUserFollowing ? __('Unfollow') : __('Follow')}
      buttonStyle={isUserFollowing ? 'secondary' : 'primary'}
      scale={scale}
      onPress={onPressToggleFollowing}
    />
  );
}

type ScrollOffset = ReturnType<typeof useScrollPlace>['scrollOffset'];

const fadeStart = 70;
const fadeEnd = 90;

/** Whether the list has been scrolled beyond a place, which is told at the crossings alone. */
function useIsBeyond(place: number, scrollOffset: ScrollOffset) {
  const [isBeyond, setIsBeyond] = useState(false);
  useAnimatedReaction(
    () => scrollOffset.get() > place,
    (isNow, wasBefore) => {
      if (isNow !== Boolean(wasBefore)) runOnJS(setIsBeyond)(isNow);
    },
  );
  return isBeyond;
}

/** Comes as the button of the card scrolls out of sight. */
function CornerButton({ scrollOffset, ...follow }: FollowProps & { scrollOffset: ScrollOffset }) {
  const isTouchable = useIsBeyond((fadeStart + fadeEnd) / 2, scrollOffset);
  const style = useAnimatedStyle(() => ({
    opacity: interpolate(scrollOffset.get(), [fadeStart, fadeEnd], [0, 1], 'clamp'),
  }));
  return (
    <Animated.View style={style} pointerEvents={isTouchable ? 'auto' : 'none'}>
      <View {...outOfReach(!isTouchable)}>
        <FollowButton {...follow} scale="sm" />
      </View>
    </Animated.View>
  );
}

function FollowCard(props: FollowProps) {
  const { followerCount, isUserFollowing } = props;
  const { __, n__ } = useTranslation();
  return (
    <View
      className={[
        'flex-row-natural flex-wrap items-center gap-3 p-4 rounded-2xl',
        isUserFollowing
          ? 'bg-light-ui-100 dark:bg-dark-ui-100'
          : 'bg-corkel-pink-100 dark:bg-dark-ui-100',
      ]}
    >
      <View className="flex-1 min-w-[160px]">
        <AppText variant="heading-4">
          {n__('%{follower_count} follower', '%{follower_count} followers', followerCount, {
            follower_count: `${followerCount}`,
          })}
        </AppText>
        <AppText variant="body-sm" className={secondaryText}>
          {isUserFollowing
            ? __('You are following this corkel.')
            : __('Follow to be notified of new posts.')}
        </AppText>
      </View>
      <FollowButton {...props} />
    </View>
  );
}

function ActivityRow({
  row,
  onPressActivity,
}: { row: Row } & Pick<ActivityPanelViewProps, 'onPressActivity'>) {
  const { __ } = useTranslation();
  if (row.type === 'title') {
    const titles = { today: __('Today'), yesterday: __('Yesterday'), earlier: __('Earlier') };
    return (
      <AppText variant="body-sm" accessibilityRole="header" className="px-3 pt-5 pb-2">
        {titles[row.category]}
      </AppText>
    );
  }
  const { activity, isFirst, isLast } = row;
  return (
    <View className={['overflow-hidden', isFirst && 'rounded-t-2xl', isLast && 'rounded-b-2xl']}>
      <ActivityPanelItemView activity={activity} onPress={() => onPressActivity(activity)} />
      {!isLast && <ItemSeparator className="absolute bottom-0 start-14 end-0" />}
    </View>
  );
}

function WaitingForActivity() {
  const { __ } = useTranslation();
  return <LoadingSpinner accessibilityLabel={__('Loading')} style={{ margin: 48 }} />;
}

function NoActivity() {
  const { __ } = useTranslation();
  return (
    <View className="mt-40 items-center">
      <AppText variant="heading-3" className="text-center">
        {__('No activity')}
      </AppText>
      <AppText variant="body-sm" className="text-center">
        {__('New activity is shown here.')}
      </AppText>
    </View>
  );
}
