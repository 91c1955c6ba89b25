import { memo } from 'react';
import { View } from 'react-native';
import Animated, { type AnimatedRef } from 'react-native-reanimated';
import type { Wish } from '@/records/Wish';
import { useIsMotionReduced } from '@/ui/motion/useAnimationDuration';
import { LIST_PADDING, WISH_GAP } from './cardSizes';
import { DropMarker } from './DropMarker';
import { PostListItem } from './PostListItem';
import { useCardWindow } from './useCardWindow';
import { useDropGap } from './useDropGap';
import { useKeptPlace } from './useKeptPlace';
import { useMovingPosts } from './useMovingPosts';
import { useScrollPlace } from './useScrollPlace';
import type { PostDrag } from './usePostDrag';

export type PostListProps = {
  listKey: string;
  wishes: readonly Wish[];
  isHorizontal: boolean;
  drag: PostDrag;
  /** The list with its header: there a post can be dropped. */
  area: AnimatedRef<View>;
  scrollBoardBy: (distance: number) => void;
};

/** The posts of one section, or of the whole board. Only the cards near the visible ones are drawn. */
export const PostList = memo(function PostList(props: PostListProps) {
  const { listKey, isHorizontal, drag, area, scrollBoardBy } = props;
  const { activeDragItem, onTouchPost } = drag;
  const isMotionReduced = useIsMotionReduced();
  const isCollapsed = activeDragItem !== null;
  const { drawnWishes: wishes, isMoving } = useMovingPosts(props.wishes, isCollapsed);
  const list = useScrollPlace();
  const { scrollView } = list;
  const separator = useDropGap({
    listKey,
    count: wishes.length,
    isHorizontal,
    drag,
    place: list,
    area,
  });
  const { positions, drawn, onLayout, onScroll, setOffset, heights, highest } = useCardWindow({
    wishes,
    isHorizontal,
    isCollapsed,
  });
  useKeptPlace({
    wishes,
    positions,
    isHorizontal,
    drag,
    list,
    scrollBoardBy,
    onScrollTo: setOffset,
  });

  const minHeight = isCollapsed ? 0 : highest + 2 * LIST_PADDING;

  return (
    <Animated.ScrollView
      ref={scrollView}
      horizontal={isHorizontal}
      nestedScrollEnabled
      tabIndex={0}
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      contentContainerStyle={
        isHorizontal ? [contentStyles.row, { minHeight }] : contentStyles.column
      }
      onLayout={onLayout}
      onScroll={onScroll}
    >
      <Room length={drawn.before} />
      {wishes.slice(drawn.first, drawn.last + 1).map((wish, place) => (
        <PostListItem
          key={wish.id}
          wish={wish}
          index={drawn.first + place}
          isHorizontal={isHorizontal}
          isCollapsed={isCollapsed}
          isMoving={isMoving && !isMotionReduced}
          isSelected={wish.id === activeDragItem?.id}
          onTouchPost={onTouchPost}
          heights={heights}
        />
      ))}
      <Room length={drawn.behind} />
      {isCollapsed && <DropMarker separator={separator} isHorizontal={isHorizontal} />}
    </Animated.ScrollView>
  );
});

/** In the place of cards that are not drawn. */
const Room = ({ length }: { length: number }) => <View style={{ flexBasis: length }} />;

const contentStyles = {
  row: { paddingVertical: LIST_PADDING, paddingRight: WISH_GAP, alignItems: 'flex-start' },
  column: { paddingHorizontal: LIST_PADDING, paddingBottom: WISH_GAP },
} as const;
