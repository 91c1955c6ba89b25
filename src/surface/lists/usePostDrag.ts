import { useMemo, useState } from 'react';
import { Gesture, type PanGestureHandlerEventPayload } from 'react-native-gesture-handler';
import { useSharedValue, type SharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { liftFeedback } from '@/platform/haptics';
import { keepTouch } from '@/platform/heldTouch';
import type { Wish } from '@/records/Wish';

/** Before which card of which list a drop would put the post. */
export type DropTarget = { listKey: string; separator: number };

/** The finger on the board, and on the screen. */
type Finger = {
  x: number;
  y: number;
  absoluteX: number;
  absoluteY: number;
  /** Whoever lifts a post and lets it go at once has not moved it, even if others have come beneath the finger. */
  hasMoved: boolean;
};

export type PostDrag = {
  /** The post that is being moved. */
  activeDragItem: Wish | null;
  dragOffset: SharedValue<Finger>;
  target: SharedValue<DropTarget | null>;
  /** To be told which card a finger is on, if any, before anybody knows whether it stays. */
  onTouchPost: (post: Wish | null) => void;
};

/** In milliseconds: a shorter press scrolls. */
const longPress = 400;
/** In points: no finger lies quite still. */
const tremble = 8;

/** Lets a long press lift a post, which then follows the finger until that is lifted. */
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
  // No state of the view: whoever only scrolls touches cards, too.
  const [touched] = useState(() => new Map<'post', Wish | null>());

  function lift() {
    const post = touched.get('post');
    if (!post) return;
    keepTouch(true);
    liftFeedback();
    setActiveDragItem(post);
  }
  function letGo(place: DropTarget | null) {
    touched.clear();
    keepTouch(false);
    setActiveDragItem(null);
    if (activeDragItem && place) onDrop(activeDragItem, place);
  }

  const follow = (event: PanGestureHandlerEventPayload) => {
    'worklet';
    const { x, y, absoluteX, absoluteY, translationX, translationY } = event;
    const hasMoved = Math.hypot(translationX, translationY) > tremble;
    dragOffset.set({ x, y, absoluteX, absoluteY, hasMoved });
  };
  const gesture = Gesture.Pan()
    .activateAfterLongPress(longPress)
    .shouldCancelWhenOutside(false)
    .onStart((event) => {
      target.set(null);
      follow(event);
      scheduleOnRN(lift);
    })
    .onUpdate(follow)
    .onFinalize(() => scheduleOnRN(letGo, target.get()));

  const drag = useMemo<PostDrag>(
    () => ({
      activeDragItem,
      dragOffset,
      target,
      onTouchPost: (post) => void touched.set('post', post),
    }),
    [activeDragItem, dragOffset, target, touched],
  );
  return { drag, gesture };
}
