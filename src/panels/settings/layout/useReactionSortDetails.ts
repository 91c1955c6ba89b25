import { useTranslation } from '@/i18n/IntlProvider';
import { WishSortCategory } from '@/records/WallWishArrangement';
import type { ReactionType } from '@/surface/responses/reactions';
import type { IconName } from '@/ui/icons/Icon';

type SortOption = { icon: IconName; text: string; sortByKey: WishSortCategory };

export function useReactionSortDetails() {
  const { __ } = useTranslation();

  const options = (
    glyph: 'heart' | 'thumb' | 'star' | 'checkbox',
    descending: string,
    ascending: string,
  ): Record<'descending' | 'ascending', SortOption> => ({
    descending: {
      icon: `${glyph}_arrow_down`,
      text: descending,
      sortByKey: WishSortCategory.ReactionsDescending,
    },
    ascending: {
      icon: `${glyph}_arrow_up`,
      text: ascending,
      sortByKey: WishSortCategory.ReactionsAscending,
    },
  });

  return {
    reactionSortByMap: {
      like: options(
        'heart',
        __('Highest number of likes first'),
        __('Least number of likes first'),
      ),
      vote: options('thumb', __('Most to least'), __('Least to most')),
      star: options('star', __('Highest to lowest'), __('Lowest to highest')),
      grade: options('checkbox', __('Highest to lowest'), __('Lowest to highest')),
    } satisfies Record<ReactionType, unknown>,
    reactionSortByTitleMap: {
      like: __('Likes'),
      vote: __('Vote'),
      star: __('Ratings'),
      grade: __('Grade'),
    } satisfies Record<ReactionType, string>,
  };
}
