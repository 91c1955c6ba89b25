import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { useState } from 'react';
import { RefreshControl } from 'react-native';
import Animated, {
  interpolate,
  runOnJS,
  useAnimatedReaction,
  useAnimatedStyle,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslation } from '@/i18n/IntlProvider';
import { getInertProps } from '@/platform/getInertProps';
import { useTrackedScrollView } from '@/surface/lists/useTrackedScrollView';
import { IconButton } from '@/ui/buttons/IconButton';
import { resolveHitSlop } from '@/ui/buttons/tappableArea';
import { TextButton } from '@/ui/buttons/TextButton';
import { ItemSeparator } from '@/ui/fields/ItemSeparator';
import { BaseHeader } from '@/ui/headers/BaseHeader';
import { LoadingSpinner } from '@/ui/loading/LoadingSpinner';
import { View } from '@/ui/primitives';
import { LoadFailure } from '@/ui/status/LoadFailure';
import { AppText } from '@/ui/text/AppText';
import { secondaryTextClass } from '@/ui/text/secondaryTextClass';
import {
  type ActivitiesByDate,
  type ActivityPanelItem,
  type DateCategory,
  SORTED_DATE_CATEGORIES,
} from './activityEntries';
import { ActivityPanelItemView } from './ActivityPanelItemView';

type ActivityPanelViewProps = {
  followerCount: number;
  isUserFollowing: boolean;
  onPressToggleFollowing: () => void;
  activities: ActivitiesByDate;
  isLoading: boolean;
  /** Set if some posts failed to load. */
  onTryAgain?: () => void;
  onPressActivity: (activity: ActivityPanelItem) => void;
  onRequestClose: () => void;
};

type Row =
  | { type: 'title'; category: DateCategory }
  | { type: 'entry'; activity: ActivityPanelItem; isFirst: boolean; isLast: boolean };

/** Merges the day titles and their posts into one flat list so that `FlashList` renders only the visible rows. */
const getActivityRows = (activities: ActivitiesByDate): Row[] =>
  SORTED_DATE_CATEGORIES.flatMap((category) => {
    const entries = activities[category];
    if (entries.length === 0) return [];
    return [
      { type: 'title', category },
      ...entries.map((activity, index): Row => ({
        type: 'entry',
        activity,
        isFirst: index === 0,
        isLast: index === entries.length - 1,
      })),
    ];
  });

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
  const { scrollView, scrollOffset } = useTrackedScrollView();
  const isScrolled = useIsScrolledPast(fadeStart, scrollOffset);
  const trackScrolling = (list: FlashListRef<Row> | null) => {
    if (list) scrollView(list.getNativeScrollRef() as Animated.ScrollView);
  };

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
        // Add the button only when it starts to fade in, because even an invisible button takes space from the title.
        TrailingContent={
          isScrolled ? <HeaderFollowButton {...follow} scrollOffset={scrollOffset} /> : undefined
        }
      />
      <FlashList
        ref={trackScrolling}
        data={getActivityRows(activities)}
        keyExtractor={(row) => (row.type === 'title' ? row.category : `${row.activity.id}`)}
        getItemType={({ type }) => type}
        renderItem={({ item }) => <ActivityRow row={item} onPressActivity={onPressActivity} />}
        ListHeaderComponent={<FollowCard {...follow} />}
        ListEmptyComponent={onTryAgain ? undefined : isLoading ? ActivitySpinner : NoActivity}
        ListFooterComponent={onTryAgain && <LoadFailure onTryAgain={onTryAgain} />}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{ paddingHorizontal: 12, paddingBottom: Math.max(bottom, 12) }}
        // Users can pull down to refresh, but nothing is fetched, because the board's realtime channel already delivers
        // all new posts.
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

type ScrollOffset = ReturnType<typeof useTrackedScrollView>['scrollOffset'];

const fadeStart = 70;
const fadeEnd = 90;

/** Returns whether the list has scrolled past the offset. Re-renders when this changes, not on every scroll event. */
function useIsScrolledPast(offset: number, scrollOffset: ScrollOffset) {
  const [isPast, setIsPast] = useState(false);
  useAnimatedReaction(
    () => scrollOffset.get() > offset,
    (isNow, wasBefore) => {
      if (isNow !== Boolean(wasBefore)) runOnJS(setIsPast)(isNow);
    },
  );
  return isPast;
}

/** Fades in as the Follow button in the list scrolls out of view. */
function HeaderFollowButton({
  scrollOffset,
  ...follow
}: FollowProps & { scrollOffset: ScrollOffset }) {
  const isTouchable = useIsScrolledPast((fadeStart + fadeEnd) / 2, scrollOffset);
  const style = useAnimatedStyle(() => ({
    opacity: interpolate(scrollOffset.get(), [fadeStart, fadeEnd], [0, 1], 'clamp'),
  }));
  return (
    <Animated.View style={style} pointerEvents={isTouchable ? 'auto' : 'none'}>
      <View {...getInertProps(!isTouchable)}>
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
        <AppText variant="body-sm" className={secondaryTextClass}>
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

function ActivitySpinner() {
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
