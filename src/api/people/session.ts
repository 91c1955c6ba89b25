import { createRestRequestData } from '@/core/rest/createRestRequestData';
import type { User } from '@/records/User';
import type { UserProfile } from '@/records/UserProfile';

type SessionProps = { authToken?: string | null } | void;

/** With the given token, else with the client's own. */
const authorization = (props: SessionProps) =>
  props?.authToken
    ? ({ type: 'manual', Authorization: `Bearer ${props.authToken}` } as const)
    : ({ type: 'noop' } as const);

/** The signed-in user. A reply that is none, such as a refusal, fails. */
export const fetchUser = createRestRequestData<SessionProps, User>({
  path: '/session',
  authorization,
  processResponse: async (response) =>
    (await import('../replies/checkedReplies')).readUser(response),
});

/** What `fetchUser` asks for, unchecked. */
export const fetchUserDetails = createRestRequestData<SessionProps, unknown>({
  path: '/session',
  authorization,
  processResponse: 'toCamelCaseKeys',
});

/** What everybody may know of a user. */
export const fetchUserProfile = createRestRequestData<{ userId: number }, UserProfile>({
  path: ({ userId }) => `/api/7/users/${userId}`,
  processResponse: async (response) =>
    (await import('../replies/checkedReplies')).readUserProfile(response),
});
