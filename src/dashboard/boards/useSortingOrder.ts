import { useDashboardNavigationState } from '@/api/accounts/useDashboardNavigationState';
import { getDateSortingTypeByFolder } from '@/api/boards/boardDates';
import { useDashboardContext } from '../DashboardProvider';

/** Returns the sort order of the boards. By default, they're sorted by the date that the list shows. */
export function useSortingOrder() {
  const { activeGlobalFolder } = useDashboardNavigationState();
  const chosenOrder = useDashboardContext((state) => state.sortingOrder);
  const setSortingOrder = useDashboardContext((state) => state.setSortingOrder);
  return {
    sortingOrder: chosenOrder ?? getDateSortingTypeByFolder(activeGlobalFolder),
    setSortingOrder,
  };
}
