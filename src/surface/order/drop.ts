import { computePostIndexFromPosts } from './sortIndex';

/** Where a post is being moved in one list. Each is -1 while no drag concerns the list. */
type SwapIndices = {
  /** The post's place when the drag began in this list. */
  from: number;
  /** The place that it would take. */
  to: number;
  /** The gap nearest to the finger: gap 0 lies before the first post. */
  separator: number;
};

export function swapTo(from: number, separator: number): SwapIndices {
  'worklet';
  return { from, separator, to: separator > from ? separator - 1 : separator };
}

/** The sort index that a drop gives, or null when it changes nothing. */
export function sortIndexAfterDrop(
  sortIndexes: readonly number[],
  { from, to }: SwapIndices,
): number | null {
  'worklet';
  const before = sortIndexes[to <= from ? to - 1 : to];
  const after = sortIndexes[to < from ? to : to + 1];
  // No post can take the place 0: it is what a post without a place has.
  return computePostIndexFromPosts(before, after) || null;
}
