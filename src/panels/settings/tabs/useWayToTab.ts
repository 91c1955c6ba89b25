import { useEffect, useState } from 'react';
import { useScreenReaderEnabled } from '@/platform/accessibility';

/** After a press on a tab the list has come to rest when it was still for so long, in milliseconds. */
const rest = 200;

/** The scrolling of a list by itself, to a pressed tab or to where it was left: what it passes is not selected. */
export function useWayToTab() {
  const isScreenReaderEnabled = useScreenReaderEnabled();
  const [way] = useState(createWay);
  useEffect(() => {
    way.start();
    return way.stop;
  }, [way]);

  return {
    // The list jumps there for whoever listens to the screen.
    start: isScreenReaderEnabled ? way.stop : way.start,
    isPassed: way.isPassed,
  };
}

function createWay() {
  let timer: ReturnType<typeof setTimeout> | undefined;
  function stop() {
    clearTimeout(timer);
    timer = undefined;
  }
  function start() {
    stop();
    timer = setTimeout(stop, rest);
  }
  /** Asked at each step of the list. */
  function isPassed() {
    if (timer === undefined) return false;
    start();
    return true;
  }
  return { start, stop, isPassed };
}
