import { useEffect, useRef, useState } from 'react';

export type Pages = {
  /** How many rows have come so far. */
  rowCount: number;
  hasMore: boolean;
  isFetching: boolean;
  /** That goes for the last request. */
  hasFailed: boolean;
  fetchMore: () => void;
};

/** So many rows must be scrolled on any phone. Of an end that is in sight from the start, a list does not always tell. */
const rowsOfPhone = 15;

/** A pull is told as many small steps, which follow each other more closely than this, in milliseconds. */
const pauseBetweenPulls = 200;

/**
 * Takes a list that comes in pages on to its end: by a screenful at least each time that somebody gets there. A page can
 * bring little or nothing new, and a refresh can take its place. After one that failed it is the person who asks again, by
 * scrolling on or by a button.
 */
export function usePaging(
  { rowCount, hasMore, isFetching, hasFailed, fetchMore }: Pages,
  screenful = rowsOfPhone,
) {
  const [reachedAt, setReachedAt] = useState(0);
  const isMoreWanted = hasMore && rowCount < reachedAt + screenful;
  const isMoreMissing = isMoreWanted && hasFailed && !isFetching;
  const isMoreComing = isMoreWanted && !isMoreMissing;

  // After every drawing, not only when more is wanted anew: the last page may have brought nothing.
  useEffect(() => {
    if (isMoreComing && !isFetching) fetchMore();
  });

  const lastStep = useRef(0);
  function askWithNextPull() {
    const isNewPull = Date.now() - lastStep.current > pauseBetweenPulls;
    lastStep.current = Date.now();
    if (isNewPull && isMoreMissing) fetchMore();
  }

  return {
    isMoreComing,
    isMoreMissing,
    onEndReached: () => setReachedAt(rowCount),
    onScroll: askWithNextPull,
  };
}
