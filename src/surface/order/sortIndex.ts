/** Sort indexes count from here: 1024 for each millisecond, so that there is room between any two posts. */
const beginning = '2023-08-03T12:04:10.561Z';

// These also run on the UI thread, where a post is dropped. There a function knows only those above it.

export function getAbsoluteSortIndex(ts: Date | number = Date.now(), wallCreatedAt = beginning) {
  'worklet';
  return 1024 * (Number(ts) - Date.parse(wallCreatedAt));
}

/** Puts a post above all others. */
export function getTopSortIndex() {
  'worklet';
  return getAbsoluteSortIndex();
}

/** Puts a post below all others. */
export function getBottomSortIndex() {
  'worklet';
  return -getAbsoluteSortIndex();
}

function between(prev: number, next: number) {
  'worklet';
  return Math.round((prev + next) / 2);
}

/** The sort index of a post between two others, of which one may be missing. */
export function computePostIndexFromPosts(prev?: number, next?: number): number | null {
  'worklet';
  if (next === undefined) return prev === undefined ? null : between(prev, getBottomSortIndex());
  return between(prev ?? getTopSortIndex(), next);
}
