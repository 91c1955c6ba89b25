import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import type { Wish } from '@/records/Wish';
import { COLLAPSED_WISH_HEIGHT, MAX_WISH_WIDTH } from './cardSizes';
import { PostCard } from './PostListItem';
import type { PostDrag } from './usePostDrag';

type DraggedPostProps = { wish: Wish; dragOffset: PostDrag['dragOffset'] };

/** The copy of a dragged post that follows the finger. */
export function DraggedPost({ wish, dragOffset }: DraggedPostProps) {
  const size = useSharedValue({ width: MAX_WISH_WIDTH, height: COLLAPSED_WISH_HEIGHT });
  const positionStyle = useAnimatedStyle(() => {
    const { x, y } = dragOffset.get();
    const { width, height } = size.get();
    return {
      transform: [
        { translateX: x - width / 2 },
        { translateY: y - height / 2 },
        { rotate: '-2deg' },
      ],
    };
  });
  return (
    <Animated.View
      testID="held-post"
      style={[{ position: 'absolute', top: 0, left: 0, pointerEvents: 'none' }, positionStyle]}
      onLayout={({ nativeEvent: { layout } }) => size.set(layout)}
    >
      <PostCard wish={wish} style={draggedStyle} />
    </Animated.View>
  );
}

const draggedStyle = {
  maxHeight: COLLAPSED_WISH_HEIGHT,
  boxShadow: '0 5px 6.27px rgba(0, 0, 0, 0.34)',
};
