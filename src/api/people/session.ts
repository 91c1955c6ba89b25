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
  processResponse: async (response) => {
    // Loaded here, since the schema parser would double what the signed-out screens wait for.
    const { User } = await import('@/records/User');
    return User.parse(await response.json());
  },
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
  processResponse: async (response) => {
    const { UserProfile } = await import('@/records/UserProfile');
    const { data } = await response.json();
    return UserProfile.parse(data?.attributes);
  },
});
