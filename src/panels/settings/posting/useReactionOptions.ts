import { useTranslation } from '@/i18n/IntlProvider';
import type { ReactionType } from '@/surface/responses/reactions';
import type { IconName } from '@/ui/icons/Icon';

type ReactionOption = {
  /** Null means that reactions are turned off. */
  type: ReactionType | null;
  title: string;
  description: string;
  icon: IconName;
  /** Shown in the list of settings if this is the board's current type. */
  filledIcon: IconName;
};

export function useReactionOptions(): ReactionOption[] {
  const { __ } = useTranslation();
  return [
    {
      type: null,
      title: __('None'),
      description: __('No reactions'),
      icon: 'border',
      filledIcon: 'border',
    },
    {
      type: 'like',
      title: __('Like'),
      description: __('Like posts'),
      icon: 'heart_outline',
      filledIcon: 'heart_filled',
    },
    {
      type: 'vote',
      title: __('Vote'),
      description: __('Upvote or downvote posts'),
      icon: 'thumb_up_outline',
      filledIcon: 'thumb_up_filled',
    },
    {
      type: 'star',
      title: __('Star'),
      description: __('Give posts 1-5 stars'),
      icon: 'star_outline',
      filledIcon: 'star_filled',
    },
    {
      type: 'grade',
      title: __('Grade'),
      description: __('Give numeric scores to posts'),
      icon: 'checkbox_person_outline',
      filledIcon: 'checkbox_person_filled',
    },
  ];
}
