import { useApiClient } from '@/core/rest/ApiClientProvider';
import { useChange } from '../replies/useChange';
import { createWallRequest, type CreateWallProps } from './wallOperations';

/** Makes a board, and tells how that goes. */
export function useCreateWall() {
  const client = useApiClient();
  const { mutateAsync, isPending, isError, reset } = useChange({
    change: (props: CreateWallProps) => client.request(createWallRequest, props),
  });

  return {
    createWall: mutateAsync,
    isCreateWallLoading: isPending,
    isCreateWallError: isError,
    resetCreateWall: reset,
  };
}
