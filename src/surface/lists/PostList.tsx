import { memo } from 'react';
import { View } from 'react-native';
import Animated, { type AnimatedRef } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Wish } from '@/records/Wish';
import { useIsMotionReduced } from '@/ui/motion/useAnimationDuration';
import { LIST_PADDING, WISH_GAP } from './cardSizes';
import { DropMarker } from './DropMarker';
import { PostListItem } from './PostListItem';
import { useVirtualizedCards } from './useVirtualizedCards';
import { useDropIndex } from './useDropIndex';
import { useScrollAnchoring } from './useScrollAnchoring';
import { useAnimatedPosts } from './useAnimatedPosts';
import { useTrackedScrollView } from './useTrackedScrollView';
import type { PostDrag } from './usePostDrag';

export type PostListProps = {
  listKey: string;
  wishes: readonly Wish[];
  isHorizontal: boolean;
  drag: PostDrag;
  /** The area that accepts a dropped post: the list with its header. */
  area: AnimatedRef<View>;
  scrollBoardBy: (distance: number) => void;
};

/**
 * A list of posts: those of one section, or all posts of the board. Renders only the cards in and near the visible
 * area.
 */
export const PostList = memo(function PostList(props: PostListProps) {
  const { listKey, isHorizontal, drag, area, scrollBoardBy } = props;
  const { activeDragItem, onTouchPost } = drag;
  const isMotionReduced = useIsMotionReduced();
  const insets = useSafeAreaInsets();
  const isCollapsed = activeDragItem !== null;
  const { shownWishes: wishes, isAnimated } = useAnimatedPosts(props.wishes, isCollapsed);
  const list = useTrackedScrollView();
  const { scrollView } = list;
  const separator = useDropIndex({
    listKey,
    count: wishes.length,
    isHorizontal,
    drag,
    list,
    area,
  });
  const { positions, rendered, onLayout, onScroll, setOffset, heights, maxHeight } =
    useVirtualizedCards({
      wishes,
      isHorizontal,
      isCollapsed,
    });
  useScrollAnchoring({
    wishes,
    positions,
    isHorizontal,
    drag,
    list,
    scrollBoardBy,
    onScrollTo: setOffset,
  });

  const minHeight = isCollapsed ? 0 : maxHeight + 2 * LIST_PADDING;

  return (
    <Animated.ScrollView
      ref={scrollView}
      horizontal={isHorizontal}
      nestedScrollEnabled
      tabIndex={0}
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      contentContainerStyle={
        isHorizontal
          ? [contentStyles.row, { minHeight }]
          : [contentStyles.column, { paddingBottom: WISH_GAP + insets.bottom }]
      }
      onLayout={onLayout}
      onScroll={onScroll}
    >
      <Spacer length={rendered.before} />
      {wishes.slice(rendered.first, rendered.last + 1).map((wish, position) => (
        <PostListItem
          key={wish.id}
          wish={wish}
          index={rendered.first + position}
          isHorizontal={isHorizontal}
          isCollapsed={isCollapsed}
          isAnimated={isAnimated && !isMotionReduced}
          isSelected={wish.id === activeDragItem?.id}
          onTouchPost={onTouchPost}
          heights={heights}
        />
      ))}
      <Spacer length={rendered.after} />
      {isCollapsed && <DropMarker separator={separator} isHorizontal={isHorizontal} />}
    </Animated.ScrollView>
  );
});

/** Takes up the space of the cards that aren't rendered. */
const Spacer = ({ length }: { length: number }) => <View style={{ flexBasis: length }} />;

const contentStyles = {
  row: { paddingVertical: LIST_PADDING, paddingRight: WISH_GAP, alignItems: 'flex-start' },
  column: { paddingHorizontal: LIST_PADDING },
} as const;
