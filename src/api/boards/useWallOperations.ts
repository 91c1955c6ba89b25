import { type InfiniteData, useQueryClient } from '@tanstack/react-query';
import { DashboardQueryKey } from '@/core/DashboardQueryKey';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import type { RestRequestData } from '@/core/rest/createRestRequestData';
import { useChange } from '../replies/useChange';
import type { DashboardWallsPage } from './useDashboardWalls';
import {
  archiveWallRequest,
  deleteWallRequest,
  leaveWallRequest,
  removeWallFromRecentsRequest,
  unarchiveWallRequest,
} from './wallOperations';

type WallProps = { wallId: number };

/** What can be done to a board in a list. All lists follow, except after leaving: its dialog closes first. */
export function useWallOperations() {
  const queryClient = useQueryClient();
  const queryKey = [DashboardQueryKey.getDashboardWalls];

  function refreshLists(_answer: unknown, { wallId }: WallProps) {
    // A long list takes a while to come anew, page by page. The board leaves the one in sight at once.
    queryClient.setQueriesData<InfiniteData<DashboardWallsPage>>(
      { queryKey, type: 'active' },
      (list) => list && withoutWall(list, wallId),
    );
    void queryClient.invalidateQueries({ queryKey });
  }

  return {
    archiveWall: useWallOperation(archiveWallRequest, refreshLists),
    unarchiveWall: useWallOperation(unarchiveWallRequest, refreshLists),
    removeWallFromRecents: useWallOperation(removeWallFromRecentsRequest, refreshLists),
    deleteWall: useWallOperation(deleteWallRequest, refreshLists),
    leaveWall: useWallOperation(leaveWallRequest),
  };
}

const withoutWall = (
  { pages, ...list }: InfiniteData<DashboardWallsPage>,
  wallId: number,
): InfiniteData<DashboardWallsPage> => ({
  ...list,
  pages: pages.map((page) => ({ ...page, walls: page.walls.filter(({ id }) => id !== wallId) })),
});

function useWallOperation(
  request: RestRequestData<WallProps>,
  onSuccess?: (answer: unknown, props: WallProps) => void,
) {
  const client = useApiClient();
  return useChange({
    change: (props: WallProps) => client.request(request, props),
    onSuccess,
  }).mutate;
}
