import type { WallAccessPermission } from '@/api/boards/access';
import { createRestRequestData } from '@/core/rest/createRestRequestData';
import { toSnakeCaseKeys } from '@/records/keyCase';

export type CollaboratorRight = WallAccessPermission;
export type InviteToWallPayload = { wallId: number; userId: number; right: CollaboratorRight };

export const inviteToWallRequest = createRestRequestData<InviteToWallPayload>({
  method: 'post',
  path: 'api/1/wall_collaborators/create',
  body: toSnakeCaseKeys,
});
