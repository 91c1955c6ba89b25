import { useEffect, useRef, useState } from 'react';

export type PagingState = {
  rowCount: number;
  hasMore: boolean;
  isFetching: boolean;
  hasFailed: boolean;
  fetchMore: () => void;
};

/**
 * Load at least this many rows, which is more than any phone can show at once. If the end of a list is visible from the
 * start, the list doesn't always report that the user has reached it.
 */
const rowsPerScreen = 15;

/** In milliseconds. A longer pause between two scroll events means that the user has started a new gesture. */
const scrollEventGap = 200;

/**
 * Loads more pages each time the user reaches the end of a list, until there is at least one more screenful. One page
 * may not be enough, because it may add few rows or none, or a refresh may replace it. After a failed request, the user
 * can retry by scrolling again or with a button.
 */
export function usePaging(
  { rowCount, hasMore, isFetching, hasFailed, fetchMore }: PagingState,
  screenful = rowsPerScreen,
) {
  const [rowCountAtEnd, setRowCountAtEnd] = useState(0);
  const needsMore = hasMore && rowCount < rowCountAtEnd + screenful;
  const canRetry = needsMore && hasFailed && !isFetching;
  const isLoadingMore = needsMore && !canRetry;

  // Check this after every render, because the last page may have contained no new rows.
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
