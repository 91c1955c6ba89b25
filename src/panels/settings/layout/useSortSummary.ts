import { useTranslation } from '@/i18n/IntlProvider';
import { WishSortCategory } from '@/records/WallWishArrangement';
import type { ReactionType } from '@/surface/responses/reactions';
import type { IconName } from '@/ui/icons/Icon';
import { useReactionSortDetails } from './useReactionSortDetails';

type SortSummary = { icon: IconName; text: string };

/** Returns the icon and the text that describe a sort order, or undefined if the settings don't offer it. */
export function useSortSummary(
  sortBy: WishSortCategory | null | undefined,
  reaction: ReactionType | null,
): SortSummary | undefined {
  const { __ } = useTranslation();
  const { reactionSortByMap, reactionSortByTitleMap } = useReactionSortDetails();

  const byReaction = (direction: 'descending' | 'ascending') =>
    reaction
      ? {
          icon: reactionSortByMap[reaction][direction].icon,
          text: reactionSortByTitleMap[reaction],
        }
      : undefined;

  const summaries: Partial<Record<WishSortCategory, SortSummary>> = {
    [WishSortCategory.ReactionsDescending]: byReaction('descending'),
    [WishSortCategory.ReactionsAscending]: byReaction('ascending'),
    [WishSortCategory.ManualNewPostsFirst]: { icon: 'create_to_front', text: __('Manual') },
    [WishSortCategory.ManualNewPostsLast]: { icon: 'create_to_back', text: __('Manual') },
    [WishSortCategory.DatePublishedAscending]: { icon: 'clock_arrow_up', text: __('Date') },
    [WishSortCategory.DatePublishedDescending]: { icon: 'clock_arrow_down', text: __('Date') },
    [WishSortCategory.PostSubjectAscending]: { icon: 'sort-name-outline', text: __('Subject') },
    [WishSortCategory.PostSubjectDescending]: {
      icon: 'sort_name_outline_reverse',
      text: __('Subject'),
    },
    [WishSortCategory.Shuffle]: {
      icon: 'arrow_2_rectangular_clockwise_thin',
      text: __('Random'),
    },
  };
  return sortBy ? summaries[sortBy] : undefined;
}
