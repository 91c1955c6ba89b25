import { useTranslation } from '@/i18n/IntlProvider';
import { WishSortCategory } from '@/records/WallWishArrangement';
import type { ReactionType } from '@/surface/responses/reactions';
import type { IconName } from '@/ui/icons/Icon';
import { useReactionSortDetails } from './useReactionSortDetails';

type SortCategoryGroup = {
  key: string;
  title: string;
  /** The text for the row in the settings that shows the current order. Defaults to `title`. */
  shortTitle?: string;
  data: { icon: IconName; title: string; category: WishSortCategory }[];
};

export function useSortCategoryGroups({ reaction }: { reaction: ReactionType | null }) {
  const { __ } = useTranslation();
  const { reactionSortByMap, reactionSortByTitleMap } = useReactionSortDetails();

  const byReactions = (type: ReactionType): SortCategoryGroup => {
    const { descending, ascending } = reactionSortByMap[type];
    return {
      key: 'reactions',
      title: reactionSortByTitleMap[type],
      data: [descending, ascending].map(({ icon, text, sortByKey }) => ({
        icon,
        title: text,
        category: sortByKey,
      })),
    };
  };

  const groups: SortCategoryGroup[] = [
    {
      key: 'manual',
      title: __('Manual'),
      data: [
        {
          icon: 'create_to_front',
          title: __('New posts added first'),
          category: WishSortCategory.ManualNewPostsFirst,
        },
        {
          icon: 'create_to_back',
          title: __('New posts added last'),
          category: WishSortCategory.ManualNewPostsLast,
        },
      ],
    },
    ...(reaction ? [byReactions(reaction)] : []),
    {
      key: 'datePublished',
      title: __('Date published'),
      shortTitle: __('Date'),
      data: [
        {
          icon: 'clock_arrow_down',
          title: __('Newest to oldest'),
          category: WishSortCategory.DatePublishedDescending,
        },
        {
          icon: 'clock_arrow_up',
          title: __('Oldest to newest'),
          category: WishSortCategory.DatePublishedAscending,
        },
      ],
    },
    {
      key: 'postSubject',
      title: __('Post subject'),
      shortTitle: __('Subject'),
      data: [
        {
          icon: 'sort-name-outline',
          title: __('Alphabetical order'),
          category: WishSortCategory.PostSubjectAscending,
        },
        {
          icon: 'sort_name_outline_reverse',
          title: __('Reverse alphabetical order'),
          category: WishSortCategory.PostSubjectDescending,
        },
      ],
    },
    {
      key: 'random',
      title: __('Random'),
      data: [
        {
          icon: 'arrow_2_rectangular_clockwise_thin',
          title: __('Posts appear randomly'),
          category: WishSortCategory.Shuffle,
        },
      ],
    },
  ];
  return groups;
}
