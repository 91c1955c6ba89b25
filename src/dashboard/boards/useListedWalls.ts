import type { DashboardFolderId } from '@/api/accounts/dashboardNavigationState';
import { pagesOf } from '@/api/boards/useDashboardWalls';
import { useSearchWalls } from '@/api/boards/useSearchWalls';
import type { Pages } from '@/ui/lists/usePaging';
import type { ListedWall } from './listedWall';
import { useDashboardWallsFilters } from './useDashboardWallsFilters';

type ListedWalls = {
  /** Another one for each list. */
  listKey: string;
  /** Absent until the first have come. */
  walls?: readonly ListedWall[];
  isLoading: boolean;
  pages: Pages;
  refresh: () => void;
};

/** What a search finds, or without one the boards of a folder. */
export function useListedWalls(
  searchQuery: string,
  folder?: { folderId?: DashboardFolderId },
): ListedWalls {
  const search = useSearchWalls({ query: searchQuery });
  const list = useDashboardWallsFilters(folder);

  if (searchQuery !== '') {
    return {
      listKey: `search: ${searchQuery}`,
      walls: search.searchWalls,
      isLoading: search.isInitialLoadingSearchWalls,
      // All hits come at once.
      pages: { ...pagesOf(list), hasMore: false },
      refresh: search.refetchSearchWalls,
    };
  }
  return {
    listKey: list.listKey,
    walls: list.walls,
    isLoading: list.isLoadingWalls,
    pages: pagesOf(list),
    refresh: () => void list.refetchWalls({ cancelRefetch: false }),
  };
}
