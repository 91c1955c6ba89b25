/**
 * A new post's sort index is the number of milliseconds since this time, multiplied by 1024. The factor leaves gaps so
 * that other posts can later be moved between two posts.
 */
const epoch = '2023-08-03T12:04:10.561Z';

// These functions are worklets, so they can also run on the UI thread. Define each function above those that call it,
// because worklets can't call later ones.

export function getAbsoluteSortIndex(ts: Date | number = Date.now(), wallCreatedAt = epoch) {
  'worklet';
  return 1024 * (Number(ts) - Date.parse(wallCreatedAt));
}

/**
 * Returns a higher sort index than that of any existing post. The post with the highest one is at the top of its list.
 */
export function getTopSortIndex() {
  'worklet';
  return getAbsoluteSortIndex();
}

export function getBottomSortIndex() {
  'worklet';
  return -getAbsoluteSortIndex();
}

function between(prev: number, next: number) {
  'worklet';
  return Math.round((prev + next) / 2);
}

/**
 * Returns a sort index between those of two posts. `prev` is undefined at the start of a list, and `next` at its end.
 */
export function computePostIndexFromPosts(prev?: number, next?: number): number | null {
  'worklet';
  if (next === undefined) return prev === undefined ? null : between(prev, getBottomSortIndex());
  return between(prev ?? getTopSortIndex(), next);
}
