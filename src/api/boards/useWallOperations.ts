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

/** What can be done to a board in a list. All lists follow, except after leaving: its dialog closes first. */
export function useWallOperations() {
  const takeOut = useTakeOut();
  const isArchive = (filter?: WallFilter) => filter === 'archived';

  return {
    archiveWall: useWallOperation(
      archiveWallRequest,
      takeOut((filter) => !isArchive(filter)),
    ),
    unarchiveWall: useWallOperation(unarchiveWallRequest, takeOut(isArchive)),
    removeWallFromRecents: useWallOperation(
      removeWallFromRecentsRequest,
      takeOut((filter) => filter === 'combined_recents'),
    ),
    deleteWall: useWallOperation(
      deleteWallRequest,
      takeOut(() => true),
    ),
    leaveWall: useWallOperation(leaveWallRequest),
  };
}

function useWallOperation(
  request: RestRequestData<WallProps>,
  onSettled?: (answer: unknown, failure: unknown, props: WallProps, sentAt?: number) => void,
) {
  const client = useApiClient();
  return useChange({
    change: (props: WallProps) => client.request(request, props),
    onMutate: Date.now,
    onSettled,
  }).mutate;
}

/**
 * Takes a board out of the lists in sight that no longer hold it, at once: a long one would else come anew as a whole. All
 * others follow as usual.
 */
function useTakeOut() {
  const queryClient = useQueryClient();

  async function shorten({ queryKey, state }: Query, wallId: number, sentAt = 0) {
    const { dataUpdatedAt: updatedAt, fetchStatus, fetchMeta } = state;
    const isRefreshed = fetchStatus === 'fetching' && !fetchMeta?.fetchMore;
    // What is on its way may still have the board.
    await queryClient.cancelQueries({ queryKey });
    queryClient.setQueryData<WallList>(queryKey, (list) => list && withoutWall(list, wallId), {
      updatedAt,
    });
    // A page that came while the change was under way may leave a gap to the one before it.
    if (isRefreshed || updatedAt > sentAt) await queryClient.invalidateQueries({ queryKey });
  }

  return (losesBoard: (filter?: WallFilter) => boolean) =>
    (_answer: unknown, failure: unknown, { wallId }: WallProps, sentAt?: number) => {
      // The lists tell whether only the answer was lost.
      if (failure) return void queryClient.invalidateQueries({ queryKey });
      const isShortened = (query: Query) => {
        const list = paramsOf(query.queryKey);
        return query.isActive() && losesBoard(list && 'filter' in list ? list.filter : undefined);
      };
      const lists = queryClient.getQueryCache().findAll({ queryKey, predicate: isShortened });
      for (const list of lists) void shorten(list, wallId, sentAt);
      void queryClient.invalidateQueries({ queryKey, predicate: (query) => !isShortened(query) });
    };
}

const paramsOf = ([, params]: QueryKey) => params as DashboardWallsParams | undefined;

/**
 * The boards behind it move up, as they do at the service. The list goes on with its last page, not with the one after it:
 * that page holds more now.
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
