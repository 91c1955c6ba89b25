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
import { type DashboardWallsParams, fetchDashboardWalls, type WallFilter } from './dashboardWalls';
import type { DashboardWallsPage } from './useDashboardWalls';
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
  onSettled?: (answer: unknown, failure: unknown, props: WallProps) => void,
) {
  const client = useApiClient();
  return useChange({
    change: (props: WallProps) => client.request(request, props),
    onSettled,
  }).mutate;
}

/**
 * Takes a board out of the lists in sight that no longer hold it, at once. Of such a list only the last page is asked for
 * again, into which the next board has moved up; a long one would else come anew as a whole. All others follow as usual.
 */
function useTakeOut() {
  const client = useApiClient();
  const queryClient = useQueryClient();

  async function shorten(queryKey: QueryKey, wallId: number) {
    // What is on its way still has the board.
    await queryClient.cancelQueries({ queryKey });
    const list = queryClient.setQueryData<WallList>(
      queryKey,
      (it) => it && withoutWall(it, wallId),
    );
    const params = paramsOf(queryKey);
    if (!list || !params) return;
    const pageNumber = list.pageParams.at(-1) as number;
    const lastPage = await client.request(fetchDashboardWalls, { ...params, pageNumber });
    const walls = [...(list.pages.at(-1)?.walls ?? []), ...lastPage.walls];
    queryClient.setQueryData<WallList>(queryKey, (present) =>
      // Somebody may have scrolled on, or taken out another one.
      present === list
        ? { ...list, pages: [...list.pages.slice(0, -1), { ...lastPage, walls }] }
        : present,
    );
  }

  return (losesBoard: (filter?: WallFilter) => boolean) =>
    (_answer: unknown, failure: unknown, { wallId }: WallProps) => {
      // The lists tell whether only the answer was lost.
      if (failure) return void queryClient.invalidateQueries({ queryKey });
      const isShortened = (query: Query) => {
        const list = paramsOf(query.queryKey);
        return query.isActive() && losesBoard(list && 'filter' in list ? list.filter : undefined);
      };
      const lists = queryClient.getQueryCache().findAll({ queryKey, predicate: isShortened });
      for (const { queryKey } of lists) {
        shorten(queryKey, wallId).catch(() => queryClient.invalidateQueries({ queryKey }));
      }
      void queryClient.invalidateQueries({ queryKey, predicate: (query) => !isShortened(query) });
    };
}

const paramsOf = ([, params]: QueryKey) => params as DashboardWallsParams | undefined;

const withoutWall = ({ pages, ...list }: WallList, wallId: number): WallList => ({
  ...list,
  pages: pages.map((page) => ({ ...page, walls: page.walls.filter(({ id }) => id !== wallId) })),
});
