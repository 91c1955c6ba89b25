import type { Wall } from '@/records/Wall';
import { WishSortCategory } from '@/records/WallWishArrangement';
import type { ReactionType } from '@/surface/responses/reactions';
import type { WallChanges } from './state/wallChanges';

/** The board and the functions that change it, as passed to all parts of the settings. */
export type BoardSettings = {
  /** The board with all committed changes, including those that are still being saved. */
  wall: Wall;
  /** `wall` with the previewed changes. This is the version that the user sees. */
  previewWall: Wall;
  onPreviewWallChanges: (changes: WallChanges) => void;
  onCommitWallChanges: (changes: WallChanges) => void;
};

/** Returns the board's type of reaction, or null if it has none or the app doesn't support it. */
export function getReactionType({ reaction_data: reactions }: Wall): ReactionType | null {
  return !reactions || reactions.type === 'unknown' ? null : reactions.type;
}

/** Returns the board's manual sort order. It depends on where the board adds new posts: first or last. */
export const getManualSorting = ({ new_wish_loc: location }: Wall): WishSortCategory =>
  location === 'bottom'
    ? WishSortCategory.ManualNewPostsLast
    : WishSortCategory.ManualNewPostsFirst;

export const isSortedByReactions = (sorting: WishSortCategory | null | undefined) =>
  sorting === WishSortCategory.ReactionsAscending ||
  sorting === WishSortCategory.ReactionsDescending;

export const getSorting = (wall: Wall) => wall.wish_arrangement?.sort_by ?? getManualSorting(wall);

export function getSortingChanges(
  { wish_arrangement }: Wall,
  sort_by: WishSortCategory,
): WallChanges {
  if (wish_arrangement) return { sort_by };
  console.warn('[WallSettingsPanel] No wish arrangement found');
  return {};
}

/**
 * Returns the changes that set the type of reaction. If reactions are turned off while posts are sorted by them, the
 * sort order becomes manual.
 */
export function getReactionChanges(
  wall: Wall,
  type: ReactionType | null,
  max_value: number | null,
): WallChanges {
  if (type) return { reaction_data: { type, max_value }, is_reactable: true };
  return {
    reaction_data: null,
    is_reactable: false,
    ...(isSortedByReactions(wall.wish_arrangement?.sort_by) &&
      getSortingChanges(wall, getManualSorting(wall))),
  };
}
