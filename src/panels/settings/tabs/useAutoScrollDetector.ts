import { useEffect, useState } from 'react';
import { useScreenReaderEnabled } from '@/platform/accessibility';

/** Automatic scrolling has ended when the list hasn't moved for this long, in milliseconds. */
const idleDelay = 200;

/**
 * Detects when the list scrolls automatically, to a pressed tab or to its last position, so that the caller doesn't
 * select the tabs of the sections in between.
 */
export function useAutoScrollDetector() {
  const isScreenReaderEnabled = useScreenReaderEnabled();
  const [detector] = useState(createAutoScrollDetector);
  useEffect(() => {
    detector.start();
    return detector.stop;
  }, [detector]);

  return {
    // With a screen reader, the list jumps to the section without an animation, so there is no automatic scrolling to
    // detect.
    start: isScreenReaderEnabled ? detector.stop : detector.start,
    isScrolling: detector.isScrolling,
  };
}

function createAutoScrollDetector() {
  let timer: ReturnType<typeof setTimeout> | undefined;
  function stop() {
    clearTimeout(timer);
    timer = undefined;
  }
  function start() {
    stop();
    timer = setTimeout(stop, idleDelay);
  }
  /** Whether the list is still scrolling automatically. Call this on every scroll event. */
  function isScrolling() {
    if (timer === undefined) return false;
    start();
    return true;
  }
  return { start, stop, isScrolling };
}
