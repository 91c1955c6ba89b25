import { memo } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import Animated, { LinearTransition, ZoomIn, ZoomOut } from 'react-native-reanimated';
import type { Wish } from '@/records/Wish';
import { PostView } from '../cards/PostView';
import { COLLAPSED_WISH_HEIGHT, MAX_WISH_WIDTH, WISH_GAP } from './cardSizes';
import { useMirrored } from './useMirrored';

type PostListItemProps = {
  wish: Wish;
  /** In a browser a card glides to another place only when it is drawn again. */
  index: number;
  isHorizontal: boolean;
  /** The one that is being moved stays, faint, where it was. */
  isSelected: boolean;
  isCollapsed: boolean;
  /** Whether the card may come, go and glide to another place before the person's eyes. */
  isMoving: boolean;
  onTouchPost: (post: Wish) => void;
  /** Takes the card's own height, by post id. */
  heights: Map<number, number>;
};

/** A card of a list, with the gap before it. Drawn again only when a prop changes. */
export const PostListItem = memo(function PostListItem(props: PostListItemProps) {
  const { wish, isHorizontal, isSelected, isCollapsed } = props;
  const { isMoving, onTouchPost, heights } = props;

  return (
    <Animated.View
      {...(isMoving && motion)}
      style={[isHorizontal ? gapBefore.row : gapBefore.column, useMirrored()]}
      onLayout={({ nativeEvent }: LayoutChangeEvent) => {
        if (!isCollapsed) heights.set(wish.id, nativeEvent.layout.height);
      }}
      // Asked at each touch, and never answered with yes: the list goes on scrolling.
      onStartShouldSetResponderCapture={() => {
        onTouchPost(wish);
        return false;
      }}
    >
      <PostCard wish={wish} style={isSelected ? selected : isCollapsed ? collapsed : undefined} />
    </Animated.View>
  );
});

const motion = {
  entering: ZoomIn,
  exiting: ZoomOut,
  layout: LinearTransition.springify().mass(0.5).damping(20),
};

// In the row's own direction, which the card does not share where people read from the right.
const gapBefore = {
  row: { marginLeft: WISH_GAP },
  column: { paddingTop: WISH_GAP },
};
const collapsed = { height: COLLAPSED_WISH_HEIGHT };
const selected = { ...collapsed, opacity: 0.5 };

type PostCardProps = { wish: Wish; style?: object };

// The shadow sets a card off a wallpaper of its own colour.
const card = { width: MAX_WISH_WIDTH, boxShadow: '0 1px 3px rgba(0, 0, 0, 0.12)' };

/** What a list shows of a post. */
export const PostCard = memo(function PostCard({ wish, style }: PostCardProps) {
  return (
    <PostView
      subject={wish.subject}
      body={wish.body}
      color={wish.color}
      attachmentUrl={wish.attachment}
      attachmentCaption={wish.attachmentCaption}
      style={[card, style]}
    />
  );
});
