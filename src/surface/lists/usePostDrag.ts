import { useState } from 'react';
import { Gesture, type PanGestureHandlerEventPayload } from 'react-native-gesture-handler';
import { useSharedValue, type SharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { vibrateOnDragStart } from '@/platform/haptics';
import { setPageScrollLocked } from '@/platform/pageScrollLock';
import type { Wish } from '@/records/Wish';

/** Where a post would be dropped: in the list `listKey`, before the card with the index `separator`. */
export type DropTarget = { listKey: string; separator: number };

/** The position of the finger: `x` and `y` on the board, `absoluteX` and `absoluteY` on the screen. */
type Finger = {
  x: number;
  y: number;
  absoluteX: number;
  absoluteY: number;
  /**
   * Whether the finger has moved since the drag started. Until then, the post keeps its position. At the start of a
   * drag, all cards shrink, so the finger may suddenly be over another card.
   */
  hasMoved: boolean;
};

export type PostDrag = {
  activeDragItem: Wish | null;
  dragOffset: SharedValue<Finger>;
  target: SharedValue<DropTarget | null>;
  /**
   * Called at the start of each touch with the post under the finger, or null if there is none. The user may only want
   * to scroll, so this doesn't start a drag.
   */
  onTouchPost: (post: Wish | null) => void;
};

/** How long the user must press a post before it can be dragged, in milliseconds. */
const longPressDelay = 400;
/** In points. Shorter movements don't move the post, because no finger stays completely still during a long press. */
const minMoveDistance = 8;

export function usePostDrag(onDrop: (post: Wish, target: DropTarget) => void) {
  const [activeDragItem, setActiveDragItem] = useState<Wish | null>(null);
  const dragOffset = useSharedValue<Finger>({
    x: 0,
    y: 0,
    absoluteX: 0,
    absoluteY: 0,
    hasMoved: false,
  });
  const target = useSharedValue<DropTarget | null>(null);
  // Don't use React state, because scrolling also starts with a touch and must not re-render the board. The React
  // Compiler allows no refs in gesture callbacks, so use a map.
  const [touchedPost] = useState(() => new Map<'post', Wish | null>());

  function startDrag() {
    const post = touchedPost.get('post');
    if (!post) return;
    setPageScrollLocked(true);
    vibrateOnDragStart();
    setActiveDragItem(post);
  }
  function endDrag(dropTarget: DropTarget | null) {
    touchedPost.clear();
    setPageScrollLocked(false);
    setActiveDragItem(null);
    if (activeDragItem && dropTarget) onDrop(activeDragItem, dropTarget);
  }

  const updateFinger = (event: PanGestureHandlerEventPayload) => {
    'worklet';
    const { x, y, absoluteX, absoluteY, translationX, translationY } = event;
    const hasMoved = Math.hypot(translationX, translationY) > minMoveDistance;
    dragOffset.set({ x, y, absoluteX, absoluteY, hasMoved });
  };
  const gesture = Gesture.Pan()
    .activateAfterLongPress(longPressDelay)
    .shouldCancelWhenOutside(false)
    .onStart((event) => {
      target.set(null);
      updateFinger(event);
      scheduleOnRN(startDrag);
    })
    .onUpdate(updateFinger)
    .onFinalize(() => scheduleOnRN(endDrag, target.get()));

  const drag: PostDrag = {
    activeDragItem,
    dragOffset,
    target,
    onTouchPost: (post) => void touchedPost.set('post', post),
  };
  return { drag, gesture };
}
