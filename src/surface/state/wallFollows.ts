import { createRestRequestData } from '@/core/rest/createRestRequestData';

const path = '/api/7/notification_settings/wall_follows';

// Ignore the responses to these requests. The board's realtime channel reports the change to all users, including the
// one who made it. Call `refetchAfterChange` in case there is no channel.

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
