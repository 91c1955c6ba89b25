import { useEffect, useEffectEvent } from 'react';
import type { DashboardFolderId } from '@/api/accounts/dashboardNavigationState';
import { useSearchWalls } from '@/api/boards/useSearchWalls';
import type { ListedWall } from './listedWall';
import { useDashboardWallsFilters } from './useDashboardWallsFilters';

type ListedWalls = {
  /** Absent until the first have come. */
  walls?: readonly ListedWall[];
  isLoading: boolean;
  isLoadingMore: boolean;
  /** There are more, but the last request failed: the next one waits until somebody asks for it. */
  isMoreMissing: boolean;
  loadMore: () => void;
  refresh: () => void;
};

/** What a search finds, or without one the boards of a folder. */
export function useListedWalls(
  searchQuery: string,
  folder?: { folderId?: DashboardFolderId },
): ListedWalls {
  const search = useSearchWalls({ query: searchQuery });
  const list = useDashboardWallsFilters(folder);
  const isSearching = searchQuery !== '';

  // A page of the gallery can be without a board of the chosen format. There is nothing to scroll then.
  const isMissingBoards =
    !isSearching && list.walls?.length === 0 && list.hasNextWallsPage && !list.isWallsError;
  const loadMore = useEffectEvent(() => void list.fetchNextWallsPage());
  useEffect(() => {
    if (isMissingBoards && !list.isFetchingWalls) loadMore();
  }, [isMissingBoards, list.isFetchingWalls]);

  if (isSearching) {
    return {
      walls: search.searchWalls,
      isLoading: search.isInitialLoadingSearchWalls,
      isLoadingMore: false,
      isMoreMissing: false,
      loadMore: () => {},
      refresh: search.refetchSearchWalls,
    };
  }
  return {
    walls: list.walls,
    isLoading: list.isLoadingWalls || Boolean(isMissingBoards),
    isLoadingMore: list.isFetchingNextWallsPage,
    isMoreMissing: list.isWallsError && list.hasNextWallsPage,
    loadMore: () => void list.fetchNextWallsPage(),
    refresh: () => void list.refetchWalls({ cancelRefetch: false }),
  };
}
