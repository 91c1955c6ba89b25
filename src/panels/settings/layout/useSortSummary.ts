import type { WishSortCategory } from '@/records/WallWishArrangement';
import type { ReactionType } from '@/surface/responses/reactions';
import { useSortCategoryGroups } from './useSortCategoryGroups';

/** Returns the icon and the text that describe a sort order, or undefined if the settings don't offer it. */
export function useSortSummary(
  sortBy: WishSortCategory | null | undefined,
  reaction: ReactionType | null,
) {
  const groups = useSortCategoryGroups({ reaction });
  for (const { title, shortTitle, data } of groups) {
    const option = data.find(({ category }) => category === sortBy);
    if (option) return { icon: option.icon, text: shortTitle ?? title };
  }
  return undefined;
}
