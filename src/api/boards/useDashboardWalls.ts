import {
  type InfiniteData,
  type QueryClient,
  type QueryKey,
  useInfiniteQuery,
  useQueryClient,
} from '@tanstack/react-query';
import { useLayoutEffect } from 'react';
import { useSelector } from 'react-redux';
import { DashboardQueryKey } from '@/core/DashboardQueryKey';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import { selectCurrentUser } from '@/core/store/selectors';
import type { DashboardWall } from '@/records/DashboardWall';
import { fetchDashboardWalls, type DashboardWallsParams } from './dashboardWalls';

export type DashboardWallsPage = {
  walls: DashboardWall[];
  pageInfo: { nextPage: number | null; hasNextPage: boolean };
};

const emptyPage: DashboardWallsPage = {
  walls: [],
  pageInfo: { nextPage: null, hasNextPage: false },
};

/** Loads a list of boards page by page. Without `params`, the list is empty. */
export function useDashboardWalls(params?: DashboardWallsParams) {
  const client = useApiClient();
  const queryClient = useQueryClient();
  // Use the stored user, because it's available before the service responds.
  const userId = useSelector(selectCurrentUser)?.id;
  const queryKey = [DashboardQueryKey.getDashboardWalls, params, userId];
  // Use a layout effect, because it runs before React Query refetches the cached pages.
  useLayoutEffect(() => dropLaterPages(queryClient, queryKey));

  const query = useInfiniteQuery({
    queryKey,
    queryFn: ({ pageParam: pageNumber }): Promise<DashboardWallsPage> | DashboardWallsPage =>
      params ? client.request(fetchDashboardWalls, { ...params, pageNumber }) : emptyPage,
    initialPageParam: 0,
    getNextPageParam: ({ pageInfo }) => (pageInfo.hasNextPage ? pageInfo.nextPage : null),
    select: wallsOfAllPages,
  });

  return {
    walls: query.data,
    refetchWalls: query.refetch,
    hasNextWallsPage: query.hasNextPage,
    // Don't cancel a running refresh, because the list would then mix old and new pages.
    fetchNextWallsPage: () => query.fetchNextPage({ cancelRefetch: false }),
    isFetchingWalls: query.isFetching,
    isLoadingWalls: query.isLoading,
    /** Whether the last request failed. The list retries when the user scrolls, pulls to refresh or reopens it. */
    isWallsError: query.isError,
  };
}

export const getPagingProps = (list: ReturnType<typeof useDashboardWalls>) => ({
  rowCount: list.walls?.length ?? 0,
  hasMore: list.hasNextWallsPage,
  isFetching: list.isFetchingWalls,
  hasFailed: list.isWallsError,
  fetchMore: () => void list.fetchNextWallsPage(),
});

/**
 * Returns the boards from all pages without duplicates. A board can be on two pages if it moved while the user was
 * scrolling.
 */
export function wallsOfAllPages({ pages }: InfiniteData<DashboardWallsPage>): DashboardWall[] {
  const walls = pages.flatMap((page) => page.walls);
  return [...new Map(walls.map((wall) => [wall.id, wall])).values()];
}

/**
 * Keeps only the first two pages in the cache when the user reopens a list. Otherwise, React Query would refetch every
 * page that was ever loaded.
 */
function dropLaterPages(queryClient: QueryClient, queryKey: QueryKey) {
  const query = queryClient.getQueryCache().find({ queryKey });
  if (!query?.state.data || query.isActive()) return;
  const { data, dataUpdatedAt: updatedAt } = query.state;
  queryClient.setQueryData(queryKey, getFirstPages(data), { updatedAt });
}

const keptPageCount = 2;

/** Returns the first two pages of a list. If the data isn't split into pages, returns it unchanged. */
export function getFirstPages(data: unknown) {
  const { pages, pageParams } = data as Partial<InfiniteData<unknown>>;
  if (!pages || !pageParams) return data;
  return {
    pages: pages.slice(0, keptPageCount),
    pageParams: pageParams.slice(0, keptPageCount),
  };
}
