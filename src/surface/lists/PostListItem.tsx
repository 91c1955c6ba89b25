import { memo } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import Animated, { LinearTransition, ZoomIn, ZoomOut } from 'react-native-reanimated';
import type { Wish } from '@/records/Wish';
import { PostView } from '../cards/PostView';
import { COLLAPSED_WISH_HEIGHT, MAX_WISH_WIDTH, WISH_GAP } from './cardSizes';
import { useMirrorStyle } from './useMirrorStyle';

type PostListItemProps = {
  wish: Wish;
  /**
   * Not used here, but the card re-renders when its index changes. Browsers need this to animate the card to its new
   * position.
   */
  index: number;
  isHorizontal: boolean;
  /** Whether this post is being dragged. Its card stays in place, faded. */
  isSelected: boolean;
  isCollapsed: boolean;
  isAnimated: boolean;
  onTouchPost: (post: Wish) => void;
  /** The heights of all cards, by post ID. Each card adds its own. */
  heights: Map<number, number>;
};

/** A post's card, including the gap before it. */
export const PostListItem = memo(function PostListItem(props: PostListItemProps) {
  const { wish, isHorizontal, isSelected, isCollapsed } = props;
  const { isAnimated, onTouchPost, heights } = props;

  return (
    <Animated.View
      {...(isAnimated && animations)}
      style={[isHorizontal ? gapBefore.row : gapBefore.column, useMirrorStyle()]}
      onLayout={({ nativeEvent }: LayoutChangeEvent) => {
        if (!isCollapsed) heights.set(wish.id, nativeEvent.layout.height);
      }}
      // Reports which post is being touched. Returns false so that the list can still scroll.
      onStartShouldSetResponderCapture={() => {
        onTouchPost(wish);
        return false;
      }}
    >
      <PostCard wish={wish} style={isSelected ? selected : isCollapsed ? collapsed : undefined} />
    </Animated.View>
  );
});

const animations = {
  entering: ZoomIn,
  exiting: ZoomOut,
  layout: LinearTransition.springify().mass(0.5).damping(20),
};

// Use the left margin for right-to-left languages, too, because the whole list is mirrored for them.
const gapBefore = {
  row: { marginLeft: WISH_GAP },
  column: { paddingTop: WISH_GAP },
};
const collapsed = { height: COLLAPSED_WISH_HEIGHT };
const selected = { ...collapsed, opacity: 0.5 };

type PostCardProps = { wish: Wish; style?: object };

// The shadow separates a card from a wallpaper of the same colour.
const card = { width: MAX_WISH_WIDTH, boxShadow: '0 1px 3px rgba(0, 0, 0, 0.12)' };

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
