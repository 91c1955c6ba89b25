import { createRestRequestData } from '@/core/rest/createRestRequestData';

const path = '/api/7/notification_settings/wall_follows';

// Both change nothing here: the board's realtime channel tells everybody, its sender included.

export const createWallFollow = createRestRequestData<{ wallId: number; userId: number }>({
  method: 'post',
  path,
  body: ({ wallId, userId }) => ({
    data: { attributes: { wall_id: wallId, user_id: userId, follows: true } },
  }),
});

export const updateWallFollowStatus = createRestRequestData<{
  wallFollowId: number;
  follows: boolean;
}>({
  method: 'patch',
  path: ({ wallFollowId }) => `${path}/${wallFollowId}`,
  body: ({ follows }) => ({ data: { attributes: { follows } } }),
});
