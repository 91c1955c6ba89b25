import type { Wall } from '@/records/Wall';
import { WishSortCategory } from '@/records/WallWishArrangement';
import type { ReactionType } from '@/surface/responses/reactions';
import type { WallChanges } from './state/wallChanges';

/** Props shared by all parts of the settings. */
export type BoardSettingsProps = {
  /** The board with all committed changes, including those that are still being saved. */
  wall: Wall;
  /** `wall` with the previewed changes, as the user sees it. */
  previewWall: Wall;
  onPreviewWallChanges: (changes: WallChanges) => void;
  onCommitWallChanges: (changes: WallChanges) => void;
};

/** Returns null if the board has no reactions or the app doesn't support their type. */
export function getReactionType({ reaction_data: reactions }: Wall): ReactionType | null {
  return !reactions || reactions.type === 'unknown' ? null : reactions.type;
}

/** Returns the manual sort order that matches where the board adds new posts: at the top or at the bottom. */
const getManualSorting = ({ new_wish_loc: location }: Wall): WishSortCategory =>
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

/** If posts are sorted by reactions, turning reactions off makes the sort order manual. */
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
