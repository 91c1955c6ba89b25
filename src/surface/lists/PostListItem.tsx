import { memo } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { View } from 'react-native';
import type { Wish } from '@/records/Wish';
import { PostView } from '../cards/PostView';
import { COLLAPSED_WISH_HEIGHT, MAX_WISH_WIDTH, WISH_GAP } from './cardSizes';
import type { PostPlace } from './usePostDrag';

type PostListItemProps = PostPlace & {
  isHorizontal: boolean;
  /** The one that is being moved stays, faint, where it was. */
  isSelected: boolean;
  isCollapsed: boolean;
  onTouchPost: (place: PostPlace) => void;
  /** Takes the card's own height, by post id. */
  heights: Map<number, number>;
};

/** A card of a list, with the gap before it. Drawn again only when a prop changes. */
export const PostListItem = memo(function PostListItem(props: PostListItemProps) {
  const { wish, listKey, index, isHorizontal, isSelected, isCollapsed } = props;
  const { onTouchPost, heights } = props;
  const place = { wish, listKey, index };

  return (
    <View
      style={isHorizontal ? gapBefore.row : gapBefore.column}
      onLayout={({ nativeEvent }: LayoutChangeEvent) => {
        if (!isCollapsed) heights.set(wish.id, nativeEvent.layout.height);
      }}
      // Asked at each touch, and never answered with yes: the list goes on scrolling.
      onStartShouldSetResponderCapture={() => {
        onTouchPost(place);
        return false;
      }}
    >
      <PostCard wish={wish} style={[isCollapsed && collapsed, isSelected && { opacity: 0.5 }]} />
    </View>
  );
});

const gapBefore = {
  row: { paddingStart: WISH_GAP },
  column: { paddingTop: WISH_GAP },
};
const collapsed = { height: COLLAPSED_WISH_HEIGHT };

type PostCardProps = { wish: Wish; style?: object };

/** What a list shows of a post. */
export const PostCard = ({ wish, style }: PostCardProps) => (
  <PostView
    subject={wish.subject}
    body={wish.body}
    color={wish.color}
    attachmentUrl={wish.attachment}
    attachmentCaption={wish.attachmentCaption}
    style={[{ width: MAX_WISH_WIDTH }, style]}
  />
);
