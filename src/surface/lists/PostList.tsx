import { memo } from 'react';
import { View } from 'react-native';
import Animated, { type AnimatedRef } from 'react-native-reanimated';
import type { Wish } from '@/records/Wish';
import { LIST_PADDING, WISH_GAP } from './cardSizes';
import { DropMarker } from './DropMarker';
import { PostListItem } from './PostListItem';
import { useCardWindow } from './useCardWindow';
import { useDropGap } from './useDropGap';
import { useKeptPlace } from './useKeptPlace';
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
  const { listKey, wishes, isHorizontal, drag, area, scrollBoardBy } = props;
  const { activeDragItem, onTouchPost } = drag;
  const isCollapsed = activeDragItem !== null;
  const list = useScrollPlace();
  const separator = useDropGap({
    listKey,
    count: wishes.length,
    isHorizontal,
    drag,
    place: list,
    area,
  });
  const { positions, first, last, onLayout, onScroll, setOffset, heights } = useCardWindow({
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

  const room = (from: number, to: number) => {
    const length = positions.startOf(to) - positions.startOf(from);
    return <View style={isHorizontal ? { width: length } : { height: length }} />;
  };

  return (
    <Animated.ScrollView
      ref={list.scrollView}
      horizontal={isHorizontal}
      nestedScrollEnabled
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      contentContainerStyle={isHorizontal ? contentStyles.row : contentStyles.column}
      onLayout={onLayout}
      onScroll={onScroll}
    >
      {room(0, first)}
      {wishes.slice(first, last + 1).map((wish, place) => (
        <PostListItem
          key={wish.id}
          wish={wish}
          listKey={listKey}
          index={first + place}
          isHorizontal={isHorizontal}
          isCollapsed={isCollapsed}
          isSelected={wish.id === activeDragItem?.wish.id}
          onTouchPost={onTouchPost}
          heights={heights}
        />
      ))}
      {room(last + 1, wishes.length)}
      {isCollapsed && <DropMarker separator={separator} isHorizontal={isHorizontal} />}
    </Animated.ScrollView>
  );
});

const contentStyles = {
  row: { paddingVertical: LIST_PADDING, paddingEnd: WISH_GAP, alignItems: 'flex-start' },
  column: { paddingHorizontal: LIST_PADDING, paddingBottom: WISH_GAP },
} as const;
