import { useQueryClient } from '@tanstack/react-query';
import { DashboardQueryKey } from '@/core/DashboardQueryKey';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import { useChange } from '../replies/useChange';
import { createWallRequest, type CreateWallProps } from './wallOperations';

export function useCreateWall() {
  const client = useApiClient();
  const queryClient = useQueryClient();
  const { mutate, isPending, error, reset } = useChange({
    change: (props: CreateWallProps) => client.request(createWallRequest, props),
    // Runs even if the user has already left the screen, so the new board always appears in the lists.
    onSettled: () =>
      void queryClient.invalidateQueries({ queryKey: [DashboardQueryKey.getDashboardWalls] }),
  });

  return {
    createWall: mutate,
    isCreateWallLoading: isPending,
    isCreateWallError: error !== null,
    resetCreateWall: reset,
  };
}
