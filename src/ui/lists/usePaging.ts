import { useEffect, useRef, useState } from 'react';

export type PagingState = {
  rowCount: number;
  hasMore: boolean;
  isFetching: boolean;
  hasFailed: boolean;
  fetchMore: () => void;
};

/**
 * The minimum number of rows to load at first, and to add each time the user reaches the end. This is more than any
 * phone can show at once, because a list that doesn't fill the screen might never report that its end was reached.
 */
const rowsPerScreen = 15;

/** The longest pause between two scroll events of the same gesture, in milliseconds. */
const scrollEventGap = 200;

/**
 * Loads more pages each time the user reaches the end of a list, until there are enough new rows to fill the screen. A
 * single page may not be enough, because it may contain few new rows or none, or be discarded by a refresh. After a
 * failed request, the user can retry by scrolling again or with a button.
 */
export function usePaging(
  { rowCount, hasMore, isFetching, hasFailed, fetchMore }: PagingState,
  screenful = rowsPerScreen,
) {
  const [rowCountAtEnd, setRowCountAtEnd] = useState(0);
  const needsMore = hasMore && rowCount < rowCountAtEnd + screenful;
  const canRetry = needsMore && hasFailed && !isFetching;
  const isLoadingMore = needsMore && !canRetry;

  // Check this after every render, because a page without new rows doesn't change `rowCount`.
  useEffect(() => {
    if (isLoadingMore && !isFetching) fetchMore();
  });

  const lastScrollTime = useRef(0);
  function retryOnNewGesture() {
    const isNewGesture = Date.now() - lastScrollTime.current > scrollEventGap;
    lastScrollTime.current = Date.now();
    if (isNewGesture && canRetry) fetchMore();
  }

  return {
    isLoadingMore,
    canRetry,
    onEndReached: () => setRowCountAtEnd(rowCount),
    onScroll: retryOnNewGesture,
  };
}
