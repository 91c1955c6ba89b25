import {
  type InfiniteData,
  type Query,
  type QueryKey,
  useQueryClient,
} from '@tanstack/react-query';
import { DashboardQueryKey } from '@/core/DashboardQueryKey';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import type { RestRequestData } from '@/core/rest/createRestRequestData';
import { useChange } from '../replies/useChange';
import type { DashboardWallsParams, WallFilter } from './dashboardWalls';
import { type DashboardWallsPage, wallsOfAllPages } from './useDashboardWalls';
import {
  archiveWallRequest,
  deleteWallRequest,
  leaveWallRequest,
  removeWallFromRecentsRequest,
  unarchiveWallRequest,
} from './wallOperations';

type WallProps = { wallId: number };
type WallList = InfiniteData<DashboardWallsPage>;

const queryKey = [DashboardQueryKey.getDashboardWalls];

/**
 * Returns functions that change a board in a list, such as `archiveWall`. They also update the lists, except for
 * `leaveWall`, whose caller refetches them after the board's menu has closed.
 */
export function useWallOperations() {
  const removeFromLists = useRemoveFromLists();
  const isArchive = (filter?: WallFilter) => filter === 'archived';

  return {
    archiveWall: useWallOperation(
      archiveWallRequest,
      removeFromLists((filter) => !isArchive(filter)),
    ),
    unarchiveWall: useWallOperation(unarchiveWallRequest, removeFromLists(isArchive)),
    removeWallFromRecents: useWallOperation(
      removeWallFromRecentsRequest,
      removeFromLists((filter) => filter === 'combined_recents'),
    ),
    deleteWall: useWallOperation(
      deleteWallRequest,
      removeFromLists(() => true),
    ),
    leaveWall: useWallOperation(leaveWallRequest),
  };
}

function useWallOperation(
  request: RestRequestData<WallProps>,
  onSettled?: (reply: unknown, failure: unknown, props: WallProps, sentAt?: number) => void,
) {
  const client = useApiClient();
  return useChange({
    change: (props: WallProps) => client.request(request, props),
    onMutate: Date.now,
    onSettled,
  }).mutate;
}

/**
 * Returns a function that updates the lists after a board has changed, for example after it was archived. If the board
 * no longer belongs in a visible list, removes it from the pages that are already loaded, because a refetch would load
 * all of them again. Refetches all other lists.
 */
function useRemoveFromLists() {
  const queryClient = useQueryClient();

  async function removeFromList({ queryKey, state }: Query, wallId: number, sentAt = 0) {
    const { dataUpdatedAt: updatedAt, fetchStatus, fetchMeta } = state;
    const isRefreshed = fetchStatus === 'fetching' && !fetchMeta?.fetchMore;
    // Cancel pending requests, because their replies may still contain the board.
    await queryClient.cancelQueries({ queryKey });
    queryClient.setQueryData<WallList>(queryKey, (list) => list && withoutWall(list, wallId), {
      updatedAt,
    });
    // When a board is removed, the service moves all later boards up by one. A page that was fetched at that moment may
    // have skipped a board, so refetch the list.
    if (isRefreshed || updatedAt > sentAt) await queryClient.invalidateQueries({ queryKey });
  }

  return (losesBoard: (filter?: WallFilter) => boolean) =>
    (_reply: unknown, failure: unknown, { wallId }: WallProps, sentAt?: number) => {
      // The change may have succeeded even if its reply was lost, so refetch the lists.
      if (failure) return void queryClient.invalidateQueries({ queryKey });
      const shouldRemoveBoard = (query: Query) => {
        const list = paramsOf(query.queryKey);
        return query.isActive() && losesBoard(list && 'filter' in list ? list.filter : undefined);
      };
      const lists = queryClient.getQueryCache().findAll({ queryKey, predicate: shouldRemoveBoard });
      for (const list of lists) void removeFromList(list, wallId, sentAt);
      void queryClient.invalidateQueries({
        queryKey,
        predicate: (query) => !shouldRemoveBoard(query),
      });
    };
}

const paramsOf = ([, params]: QueryKey) => params as DashboardWallsParams | undefined;

/**
 * Removes a board and closes the gap with boards from the following pages, as the service does. The last page is then
 * one board short, so the next request fetches that page again.
 */
function withoutWall(list: WallList, wallId: number): WallList {
  const walls = wallsOfAllPages(list).filter(({ id }) => id !== wallId);
  const pages = list.pages.map((page) => ({
    ...page,
    walls: walls.splice(0, page.walls.length),
  }));
  const { hasNextPage } = pages.at(-1)!.pageInfo;
  while (pages.length > 1 && pages.at(-1)!.walls.length === 0) pages.pop();
  const pageParams = list.pageParams.slice(0, pages.length);
  pages.at(-1)!.pageInfo = { hasNextPage, nextPage: pageParams.at(-1) as number };
  return { pages, pageParams };
}
