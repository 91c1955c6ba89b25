import { z } from 'zod';
import { createRestRequestData } from '@/core/rest/createRestRequestData';
import { encodePathSegment } from '@/core/rest/encodePathSegment';
import type { Follower } from '@/records/Follower';
import { ProfileUserInfo } from '@/records/ProfileUserInfo';
import { readReplyOf } from '../replies/replyParsers';

/** Fetches the signed-in user's followers, with the service's snake_case keys. */
export const fetchFollowers = createRestRequestData<void, z.input<typeof Follower>[]>({
  path: '/api/user_follows/followers',
});

export const fetchProfileUserInfo = createRestRequestData<{ username: string }, ProfileUserInfo>({
  path: ({ username }) => `/api/1/profiles/${encodePathSegment(username)}`,
  processResponse: readReplyOf(
    'profile user info',
    z
      .object({
        data: z.object({
          id: ProfileUserInfo.shape.id,
          attributes: z.object({ profile: ProfileUserInfo.omit({ id: true }) }),
        }),
      })
      .transform(({ data: { id, attributes } }) => ({ id, ...attributes.profile })),
  ),
});

export const followUser = createRestRequestData<{ userId: number }>({
  method: 'post',
  path: '/api/user_follows.json',
  searchParams: ({ userId }) => ({ user_id: userId }),
});

export const unfollowUser = createRestRequestData<{ userId: number }>({
  ...followUser,
  method: 'delete',
});
