/**
 * By default, the sort index of a new post is the number of milliseconds since this time, multiplied by 1024. The
 * factor leaves room to place other posts between two posts later.
 */
const epoch = '2023-08-03T12:04:10.561Z';

// These functions run on the UI thread when the user drops a post. There, a function can only call those that are
// defined above it.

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

/** Returns the sort index for a post between two others. At the start or end of a list, one of them is missing. */
export function computePostIndexFromPosts(prev?: number, next?: number): number | null {
  'worklet';
  if (next === undefined) return prev === undefined ? null : between(prev, getBottomSortIndex());
  return between(prev ?? getTopSortIndex(), next);
}
