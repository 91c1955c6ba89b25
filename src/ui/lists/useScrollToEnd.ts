import { useRef } from 'react';
import type { SectionList } from 'react-native';

/** In milliseconds. */
const settlingTime = 1000;

/**
 * Scrolls a list to its last row, for example because the user has just added it. The list renders its last rows only
 * when it gets close to them, and the keyboard may still be moving. So this scrolls again whenever the list's size
 * changes, until the list has reached its end and its size hasn't changed for a second.
 */
export function useScrollToEnd<Row>() {
  const list = useRef<SectionList<Row>>(null);
  /** Infinity until the list reaches its end, because a slow phone can take seconds to render the next rows. */
  const followsUntil = useRef(0);

  function followEnd() {
    const now = performance.now();
    if (now >= followsUntil.current) return;
    followsUntil.current = Math.max(followsUntil.current, now + settlingTime);
    setTimeout(() => list.current?.getScrollResponder()?.scrollToEnd({ animated: true }));
  }
  return {
    list,
    scrollToEnd() {
      followsUntil.current = Infinity;
      followEnd();
    },
    endProps: {
      onContentSizeChange: followEnd,
      onLayout: followEnd,
      onEndReached() {
        followsUntil.current = Math.min(followsUntil.current, performance.now() + settlingTime);
      },
      /** Stops following when the user starts to scroll. */
      onScrollBeginDrag: () => void (followsUntil.current = 0),
    },
  };
}
