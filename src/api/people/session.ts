import { createRestRequestData } from '@/core/rest/createRestRequestData';
import type { User } from '@/records/User';
import type { UserProfile } from '@/records/UserProfile';

export type SessionProps = { authToken?: string | null } | void;

/** Uses the client's own token unless `authToken` is set. */
const authorization = (props: SessionProps) =>
  props?.authToken
    ? ({ type: 'manual', Authorization: `Bearer ${props.authToken}` } as const)
    : ({ type: 'noop' } as const);

/** Throws if the reply isn't a user, for example because the service refused the request. */
export const fetchUser = createRestRequestData<SessionProps, User>({
  path: '/session',
  authorization,
  processResponse: async (response) =>
    (await import('../replies/checkedReplies')).readUser(response),
});

export const fetchUserProfile = createRestRequestData<{ userId: number }, UserProfile>({
  path: ({ userId }) => `/api/7/users/${userId}`,
  processResponse: async (response) =>
    (await import('../replies/checkedReplies')).readUserProfile(response),
});
