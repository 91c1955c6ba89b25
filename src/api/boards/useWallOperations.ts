import { useQueryClient } from '@tanstack/react-query';
import { DashboardQueryKey } from '@/core/DashboardQueryKey';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import type { RestRequestData } from '@/core/rest/createRestRequestData';
import { useChange } from '../replies/useChange';
import {
  archiveWallRequest,
  deleteWallRequest,
  leaveWallRequest,
  removeWallFromRecentsRequest,
  unarchiveWallRequest,
} from './wallOperations';

/** What can be done to a board in a list. All lists follow, except after leaving: its dialog closes first. */
export function useWallOperations() {
  const queryClient = useQueryClient();
  const refreshLists = () =>
    void queryClient.invalidateQueries({ queryKey: [DashboardQueryKey.getDashboardWalls] });

  return {
    archiveWall: useWallOperation(archiveWallRequest, refreshLists),
    unarchiveWall: useWallOperation(unarchiveWallRequest, refreshLists),
    removeWallFromRecents: useWallOperation(removeWallFromRecentsRequest, refreshLists),
    deleteWall: useWallOperation(deleteWallRequest, refreshLists),
    leaveWall: useWallOperation(leaveWallRequest),
  };
}

function useWallOperation(request: RestRequestData<{ wallId: number }>, onSuccess?: () => void) {
  const client = useApiClient();
  return useChange({
    change: (props: { wallId: number }) => client.request(request, props),
    onSuccess,
  }).mutate;
}
