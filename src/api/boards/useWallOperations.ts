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
 * Returns the actions for a board in a list. They update the lists, except `leaveWall`: its caller does this once the
 * board's menu has closed.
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
 * Returns a function that updates the lists after a change to a board. If the board no longer belongs in a visible
 * list, the function removes it there, because a refetch would reload every page of a long list. It refetches all other
 * lists.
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
    // Removing a board moves up all boards after it. A page fetched during the removal may have skipped one, so refetch
    // the list.
    if (isRefreshed || updatedAt > sentAt) await queryClient.invalidateQueries({ queryKey });
  }

  return (losesBoard: (filter?: WallFilter) => boolean) =>
    (_reply: unknown, failure: unknown, { wallId }: WallProps, sentAt?: number) => {
      // The change may have succeeded although its reply was lost, so refetch the lists.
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
 * Returns the list without the board. As on the service, all later boards move up by one, which leaves a gap on the
 * last page. The next request therefore fetches the last page again.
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
