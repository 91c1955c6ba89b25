import type { DashboardFolderId } from '@/api/accounts/dashboardNavigationState';
import { getPagingProps } from '@/api/boards/useDashboardWalls';
import { useSearchWalls } from '@/api/boards/useSearchWalls';
import type { PagingState } from '@/ui/lists/usePaging';
import type { ListedWall } from './listedWall';
import { useDashboardWallsFilters } from './useDashboardWallsFilters';

type ListedWalls = {
  /** Identifies the list: it changes with the folder, the sort order and the search. */
  listKey: string;
  /** Undefined until the first page has loaded. */
  walls?: readonly ListedWall[];
  isLoading: boolean;
  pages: PagingState;
  refresh: () => void;
};

/** Returns the boards that match the search, or the folder's boards if the query is empty. */
export function useListedWalls(
  searchQuery: string,
  folder?: { folderId?: DashboardFolderId },
): ListedWalls {
  const search = useSearchWalls({ query: searchQuery });
  const list = useDashboardWallsFilters(folder);
  const refreshFolder = () => void list.refetchWalls({ cancelRefetch: false });

  if (searchQuery !== '') {
    return {
      listKey: `search: ${searchQuery}`,
      walls: search.searchWalls,
      isLoading: search.isInitialLoadingSearchWalls,
      // The service returns all matches at once, so there are no more pages.
      pages: { ...getPagingProps(list), hasMore: false },
      refresh() {
        void search.refetchSearchWalls();
        refreshFolder(); // these boards reappear when the user clears the search
      },
    };
  }
  return {
    listKey: list.listKey,
    walls: list.walls,
    isLoading: list.isLoadingWalls,
    pages: getPagingProps(list),
    refresh: refreshFolder,
  };
}
