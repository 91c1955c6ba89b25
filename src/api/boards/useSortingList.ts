import { useTranslation } from '@/i18n/IntlProvider';
import { useDashboardNavigationState } from '../accounts/useDashboardNavigationState';
import { getDateSortingTypeByFolder, type DateSortingType } from './boardDates';

type SortItem = {
  type: 'title' | DateSortingType;
  title: string;
  icon: 'sort-name-outline' | 'calendar-outline';
};

/** Returns the options for sorting the open list: by name, or by the date that the list shows. */
export function useSortingList(hasShortTitles = false) {
  const { __, p__ } = useTranslation();
  const { activeGlobalFolder } = useDashboardNavigationState();

  const type = getDateSortingTypeByFolder(activeGlobalFolder);
  const dateTitles = {
    lastPresentAt: __('Last viewed'),
    createdAt: __('Date created'),
    updatedAt: __('Last modified'),
  };
  const currentDateSortingTitle = dateTitles[type];
  const sortItems: SortItem[] = [
    {
      type: 'title',
      title: hasShortTitles ? p__('board', 'Name') : __('Alphabetical by name'),
      icon: 'sort-name-outline',
    },
    { type, title: currentDateSortingTitle, icon: 'calendar-outline' },
  ];
  return { sortItems, currentDateSortingTitle, dateTitles };
}
