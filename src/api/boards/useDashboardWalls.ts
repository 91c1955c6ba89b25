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

/** A list of boards, as far as it has been scrolled to. Without a choice it is empty. */
export function useDashboardWalls(params?: DashboardWallsParams) {
  const client = useApiClient();
  const queryClient = useQueryClient();
  // The store knows who is signed in before the service has answered.
  const userId = useSelector(selectCurrentUser)?.id;
  const queryKey = [DashboardQueryKey.getDashboardWalls, params, userId];
  // Before the query comes into use, and refreshes what it holds.
  useLayoutEffect(() => keepBeginning(queryClient, queryKey));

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
    // A list that is just being refreshed must not stop half way, old and new pages mixed.
    fetchNextWallsPage: () => query.fetchNextPage({ cancelRefetch: false }),
    isFetchingWalls: query.isFetching,
    isLoadingWalls: query.isLoading,
    /** The last request failed: the next one waits until somebody scrolls, pulls or comes back. */
    isWallsError: query.isError,
  };
}

/** What takes a view of the list on to its end. */
export const pagesOf = (list: ReturnType<typeof useDashboardWalls>) => ({
  rowCount: list.walls?.length ?? 0,
  hasMore: list.hasNextWallsPage,
  isFetching: list.isFetchingWalls,
  hasFailed: list.isWallsError,
  fetchMore: () => void list.fetchNextWallsPage(),
});

/** A board that moved while somebody scrolled comes on two pages. It is shown once, where it came first. */
export function wallsOfAllPages({ pages }: InfiniteData<DashboardWallsPage>): DashboardWall[] {
  const walls = pages.flatMap((page) => page.walls);
  return [...new Map(walls.map((wall) => [wall.id, wall])).values()];
}

/**
 * A list that is opened again stands at its top. All pages that were ever seen of it would be asked for anew, one after the
 * other; so it keeps the first ones alone.
 */
function keepBeginning(queryClient: QueryClient, queryKey: QueryKey) {
  const query = queryClient.getQueryCache().find({ queryKey });
  if (!query?.state.data || query.isActive()) return;
  const { data, dataUpdatedAt: updatedAt } = query.state;
  queryClient.setQueryData(queryKey, beginningOf(data), { updatedAt });
}

const pagesOfBeginning = 2;

/** The first pages of a list that comes in pages, and anything else as it is. */
export function beginningOf(data: unknown) {
  const { pages, pageParams } = data as Partial<InfiniteData<unknown>>;
  if (!pages || !pageParams) return data;
  return {
    pages: pages.slice(0, pagesOfBeginning),
    pageParams: pageParams.slice(0, pagesOfBeginning),
  };
}
