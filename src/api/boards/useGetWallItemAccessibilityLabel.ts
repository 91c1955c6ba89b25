import { useTranslation } from '@/i18n/IntlProvider';
import { useRelativeTime } from '@/i18n/useRelativeTime';
import { useSortingList } from './useSortingList';

type WallItem = {
  title: string;
  builderName: string;
  /** The date's label, such as "Last viewed". Defaults to the label for the list that is open. */
  sortTitle?: string;
  date: string;
};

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
