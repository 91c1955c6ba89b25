import { useState } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { FadeIn, useAnimatedRef } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Wall } from '@/records/Wall';
import type { WallSection } from '@/records/WallSection';
import type { Wish } from '@/records/Wish';
import { useIsMotionReduced } from '@/ui/motion/useAnimationDuration';
import { sortIndexAfterDrop } from '../order/drop';
import { getPostGroups, orderPosts, updateOrderedPosts, type PostGroup } from '../order/postGroups';
import type { ImmutableMap } from '../posts/ImmutableMap';
import { DraggedPost } from './DraggedPost';
import { PostList } from './PostList';
import { SectionPostList } from './SectionPostList';
import { useAnimatedDragScroll } from './useAnimatedDragScroll';
import { useMirrorStyle } from './useMirrorStyle';
import { scrollWhileRendering, useTrackedScrollView } from './useTrackedScrollView';
import { usePostDrag, type DropTarget, type PostDrag } from './usePostDrag';

type PostsContainerProps = {
  wall: Wall;
  sections: readonly WallSection[];
  wishes: ImmutableMap<Wish>;
  onUpdateWish: (wish: Wish) => void;
  /** Whether each section is a row. If false, the sections are columns next to each other. */
  isHorizontal?: boolean;
  enableSections?: boolean;
  /** How many sections to show. Defaults to all of them. */
  numSections?: number;
  /** Called with the ID of the section for the new post. Not set if the user can't write on the board. */
  onPressAddPost?: (sectionId: number | null) => void;
  onPressSectionMenu: () => void;
  style?: StyleProp<ViewStyle>;
};

/** A board's posts, in one list for each section or in a single list. The user can drag a post after a long press. */
export function PostsContainer(props: PostsContainerProps) {
  const { wall, sections, wishes, onUpdateWish, numSections, style } = props;
  const isHorizontal = props.isHorizontal ?? wall.viz !== 'grid';
  const enableSections = props.enableSections ?? wall.wish_arrangement?.group_by === 'section';
  const defaultSectionId = wall.wish_arrangement?.default_section_id ?? null;
  const insets = useSafeAreaInsets();

  const groups = getPostGroups(useOrderedPosts(wishes, enableSections), sections).slice(
    0,
    numSections || undefined,
  );

  const { drag, gesture } = usePostDrag(({ id }: Wish, { listKey, separator }: DropTarget) => {
    const group = groups.find(({ key }) => key === listKey);
    const wish = wishes.get(id);
    if (!group || !wish) return;
    // Look up the post's position now, because other users may have changed the list during the drag.
    const from = group.wishes.indexOf(wish);
    const sortIndexes = group.wishes.map(({ sortIndex }) => sortIndex);
    const sortIndex = sortIndexAfterDrop(sortIndexes, from, separator);
    const wallSectionId = enableSections ? group.sectionId : defaultSectionId;
    if (sortIndex !== null) onUpdateWish({ ...wish, wallSectionId, sortIndex });
  });

  const board = useTrackedScrollView();
  const { scrollView, scrollOffset } = board;
  const scrollBoardBy = (distance: number) =>
    scrollWhileRendering(scrollView, { y: scrollOffset.get() + distance });
  useAnimatedDragScroll({ view: board, isHorizontal: !isHorizontal, drag });

  return (
    <GestureDetector gesture={gesture} touchAction="manipulation">
      <View
        style={{ flex: 1 }}
        // Assume that the touch isn't on a card. If it is, the card's own handler runs next and sets the touched post.
        onStartShouldSetResponderCapture={() => {
          drag.onTouchPost(null);
          return false;
        }}
      >
        <Animated.ScrollView
          ref={scrollView}
          horizontal={!isHorizontal}
          nestedScrollEnabled
          tabIndex={0}
          style={[useMirrorStyle(), style]}
          contentContainerStyle={isHorizontal ? { paddingBottom: insets.bottom } : centredColumns}
        >
          {groups.map((group) => (
            <Group
              key={group.key}
              {...props}
              group={group}
              isSectioned={enableSections}
              isHorizontal={isHorizontal}
              drag={drag}
              scrollBoardBy={scrollBoardBy}
            />
          ))}
        </Animated.ScrollView>
        {drag.activeDragItem && (
          <DraggedPost wish={drag.activeDragItem} dragOffset={drag.dragOffset} />
        )}
      </View>
    </GestureDetector>
  );
}

const centredColumns = { flexGrow: 1, justifyContent: 'center' } as const;

/** Returns the sorted posts. After a change, sorts only the changed posts again, because a board can have thousands. */
function useOrderedPosts(wishes: ImmutableMap<Wish>, isBySection: boolean) {
  const [ordered, setOrdered] = useState(() => orderPosts(wishes, isBySection));
  if (ordered.isBySection !== isBySection) setOrdered(orderPosts(wishes, isBySection));
  else if (ordered.wishes !== wishes) setOrdered(updateOrderedPosts(ordered, wishes));
  return ordered;
}

type GroupProps = {
  group: PostGroup;
  isSectioned: boolean;
  isHorizontal: boolean;
  drag: PostDrag;
  scrollBoardBy: (distance: number) => void;
} & Pick<PostsContainerProps, 'wall' | 'onPressAddPost' | 'onPressSectionMenu'>;

function Group(props: GroupProps) {
  const { group, isSectioned, isHorizontal, drag, scrollBoardBy, wall, onPressAddPost } = props;
  const isMotionReduced = useIsMotionReduced();
  const area = useAnimatedRef<View>();
  const list = {
    listKey: group.key,
    wishes: group.wishes,
    isHorizontal,
    drag,
    area,
    scrollBoardBy,
  };
  return (
    <Animated.View
      ref={area}
      entering={isMotionReduced ? undefined : FadeIn}
      collapsable={false}
      role="group"
      aria-label={group.section?.title}
    >
      {isSectioned ? (
        <SectionPostList
          {...list}
          title={group.section?.title}
          primaryColor={wall.background.primary_color_as_rgb}
          primaryTextColor={wall.background.primary_text_color}
          onPressAddPost={onPressAddPost && (() => onPressAddPost(group.sectionId))}
          onPressMenu={props.onPressSectionMenu}
        />
      ) : (
        <PostList {...list} />
      )}
    </Animated.View>
  );
}
