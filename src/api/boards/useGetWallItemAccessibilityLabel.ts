import { useCallback } from 'react';
import { useTranslation } from '@/i18n/IntlProvider';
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
  const { __, rt__ } = useTranslation();
  const { currentDateSortingTitle } = useSortingList();

  return useCallback(
    ({ title, builderName, sortTitle = currentDateSortingTitle, date }: WallItem) =>
      __('%{title}. Made by %{builder_name}, %{sort_title}: %{date}', {
        title,
        builder_name: builderName,
        sort_title: sortTitle,
        date: rt__(date, 'long'),
      }),
    [__, rt__, currentDateSortingTitle],
  );
}
