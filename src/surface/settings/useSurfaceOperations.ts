import { useChange } from '@/api/replies/useChange';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import { inviteToWallRequest, type InviteToWallPayload } from './invitation';

export function useSurfaceOperations() {
  const client = useApiClient();
  const { mutate: inviteToWall } = useChange({
    change: (invitation: InviteToWallPayload) => client.request(inviteToWallRequest, invitation),
  });
  return { inviteToWall };
}
