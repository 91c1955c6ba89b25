import { useDashboardNavigationState } from '@/api/accounts/useDashboardNavigationState';
import { getDateSortingTypeByFolder } from '@/api/boards/boardDates';
import { useDashboardContext } from '../DashboardProvider';

/** The order of the boards. Until one is chosen it is that of the date which their list shows. */
export function useSortingOrder() {
  const { activeGlobalFolder } = useDashboardNavigationState();
  const chosenOrder = useDashboardContext((state) => state.sortingOrder);
  const setSortingOrder = useDashboardContext((state) => state.setSortingOrder);
  return {
    sortingOrder: chosenOrder ?? getDateSortingTypeByFolder(activeGlobalFolder),
    setSortingOrder,
  };
}
