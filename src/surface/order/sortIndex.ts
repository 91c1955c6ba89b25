/** Sort indexes count from this time. Each millisecond adds 1024, so that there is room between any two posts. */
const epoch = '2023-08-03T12:04:10.561Z';

// These functions also run on the UI thread, for drops. There, a function can only call those defined above it.

export function getAbsoluteSortIndex(ts: Date | number = Date.now(), wallCreatedAt = epoch) {
  'worklet';
  return 1024 * (Number(ts) - Date.parse(wallCreatedAt));
}

/** Returns a sort index that puts a post above all others. */
export function getTopSortIndex() {
  'worklet';
  return getAbsoluteSortIndex();
}

/** Returns a sort index that puts a post below all others. */
export function getBottomSortIndex() {
  'worklet';
  return -getAbsoluteSortIndex();
}

function between(prev: number, next: number) {
  'worklet';
  return Math.round((prev + next) / 2);
}

/** Returns the sort index for a post between two others. One of them may be missing. */
export function computePostIndexFromPosts(prev?: number, next?: number): number | null {
  'worklet';
  if (next === undefined) return prev === undefined ? null : between(prev, getBottomSortIndex());
  return between(prev ?? getTopSortIndex(), next);
}
