import { computePostIndexFromPosts } from './sortIndex';

/**
 * Returns the new sort index of a post dropped into a list, or null if the post should keep its old one. Gap 0 is before
 * the first post. `from` is the post's index in the list, or -1 if it comes from another list.
 */
export function sortIndexAfterDrop(sortIndexes: readonly number[], from: number, gap: number) {
  const others = sortIndexes.filter((_, index) => index !== from);
  const position = from >= 0 && from < gap ? gap - 1 : gap;
  // Return null instead of 0, because 0 means that a post has no sort index.
  return computePostIndexFromPosts(others[position - 1], others[position]) || null;
}
