import { computePostIndexFromPosts } from './sortIndex';

/** Where the user drops a post in a list. */
type SwapIndices = {
  /** The post's index in the list, or -1 if it comes from another list. */
  from: number;
  /** The index that the post would get. */
  to: number;
  /** The gap nearest to the finger. Gap 0 is before the first post. */
  separator: number;
};

export function getSwapIndices(from: number, separator: number): SwapIndices {
  'worklet';
  return { from, separator, to: separator > from ? separator - 1 : separator };
}

/** Returns the new sort index of a dropped post, or null if the post should keep its old one. */
export function sortIndexAfterDrop(
  sortIndexes: readonly number[],
  { from, to }: SwapIndices,
): number | null {
  'worklet';
  const before = sortIndexes[to <= from ? to - 1 : to];
  const after = sortIndexes[to < from ? to : to + 1];
  // Return null instead of 0, because 0 means that a post has no sort index.
  return computePostIndexFromPosts(before, after) || null;
}
