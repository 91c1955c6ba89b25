import type { Wall } from '@/records/Wall';
import { WishSortCategory } from '@/records/WallWishArrangement';
import type { ReactionType } from '@/surface/responses/reactions';
import type { WallChanges } from './state/wallChanges';

/** What every part of the settings works with. */
export type BoardSettings = {
  /** The board with all that was saved or is on its way. */
  wall: Wall;
  /** The same with what is only tried out: what the board shows now. */
  previewWall: Wall;
  onPreviewWallChanges: (changes: WallChanges) => void;
  onCommitWallChanges: (changes: WallChanges) => void;
};

/** None, too, for a kind that the app does not know. */
export function reactionTypeOf({ reaction_data: reactions }: Wall): ReactionType | null {
  return !reactions || reactions.type === 'unknown' ? null : reactions.type;
}

/** The order in which people move the posts themselves, by where new ones are added. */
export const manualSorting = ({ new_wish_loc: place }: Wall): WishSortCategory =>
  place === 'bottom' ? WishSortCategory.ManualNewPostsLast : WishSortCategory.ManualNewPostsFirst;

export const isByReactions = (sorting: WishSortCategory | null | undefined) =>
  sorting === WishSortCategory.ReactionsAscending ||
  sorting === WishSortCategory.ReactionsDescending;

/** The order of a board's posts; by hand on a board that names none. */
export const sortingOf = (wall: Wall) => wall.wish_arrangement?.sort_by ?? manualSorting(wall);

export function sortingChanges({ wish_arrangement }: Wall, sort_by: WishSortCategory): WallChanges {
  if (wish_arrangement) return { sort_by };
  console.warn('[WallSettingsPanel] No wish arrangement found');
  return {};
}

/** Without reactions, posts can no longer be sorted by them. */
export function reactionChanges(
  wall: Wall,
  type: ReactionType | null,
  max_value: number | null,
): WallChanges {
  if (type) return { reaction_data: { type, max_value }, is_reactable: true };
  return {
    reaction_data: null,
    is_reactable: false,
    ...(isByReactions(wall.wish_arrangement?.sort_by) && sortingChanges(wall, manualSorting(wall))),
  };
}
