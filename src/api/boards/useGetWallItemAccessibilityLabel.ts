import { useTranslation } from '@/i18n/IntlProvider';
import { useRelativeTime } from '@/i18n/useRelativeTime';
import { useSortingList } from './useSortingList';

type WallItem = {
  title: string;
  builderName: string;
  /** What the date means; in a list, the date that it is sorted by. */
  sortTitle?: string;
  date: string;
};

/** Makes what a screen reader says of a board in a list. */
export function useGetWallItemAccessibilityLabel() {
  const { __ } = useTranslation();
  const relativeTime = useRelativeTime();
  const { currentDateSortingTitle } = useSortingList();

  return ({ title, builderName, sortTitle = currentDateSortingTitle, date }: WallItem) =>
    __('%{title}. Made by %{builder_name}, %{sort_title}: %{date}', {
      title,
      builder_name: builderName,
      sort_title: sortTitle,
      date: relativeTime(date, 'long'),
    });
}
