import { useEffect, useState } from 'react';
import { useScreenReaderEnabled } from '@/platform/accessibility';

/** Automatic scrolling counts as finished once the list hasn't moved for this many milliseconds. */
const idleDelay = 200;

/**
 * Detects whether the list is scrolling automatically, for example to a pressed tab. Callers use this to avoid
 * selecting every tab on the way.
 */
export function useAutoScrollDetector() {
  const isScreenReaderEnabled = useScreenReaderEnabled();
  const [detector] = useState(createAutoScrollDetector);
  useEffect(() => {
    // When the list opens, it may scroll to its previous position.
    detector.start();
    return detector.stop;
  }, [detector]);

  return {
    // With a screen reader, the list jumps to the section without an animation, so there is nothing to detect.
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
  /**
   * Whether the list is still scrolling automatically. Call this on every scroll event, because each call restarts the
   * timer.
   */
  function isScrolling() {
    if (timer === undefined) return false;
    start();
    return true;
  }
  return { start, stop, isScrolling };
}
