/*
 * Derives what the app receives about a user, in two levels. `publicUserRecord` holds what others
 * may see, and `sessionRecord` extends it with account details for the user themselves. Private
 * fields therefore belong in the second one only, since boards and comments embed the first.
 */
import { staticHost } from '../configuration';
import type { Data } from '../data/data';
import type { User } from '../data/users';

/**
 * The fallback applies only if `avatar` is null or undefined.
 */
export const avatarOf = ({ id, avatar }: User) =>
  avatar ?? `https://${staticHost}/avatars/${id}.png`;

/**
 * Splitting gives at least one part, so even an empty name returns a string.
 */
const shortNameOf = ({ name }: User) => name.split(' ')[0]!;

/**
 * Padding gives small ids an equal length: user 2 gives 15838, which is "c7y" in base 36, so the
 * result is "u000c7y".
 */
export const hashidOf = ({ id }: User) => `u${(id * 7919).toString(36).padStart(6, '0')}`;

/**
 * The tenant must exist; an unknown id throws here, and so in each link built from the host.
 */
export const tenantHostOf = (data: Data, tenantId: number) =>
  data.organisations.find(({ id }) => id === tenantId)!.domainName;

/** Returns the data that everyone can see about a user. It must not contain their email address. */
export const publicUserRecord = (user: User) => ({
  id: user.id,
  name: user.name,
  short_name: shortNameOf(user),
  display_name: user.name,
  username: user.username,
  avatar: avatarOf(user),
  role: user.role,
  registered: true,
});

export const getProfileUrl = (data: Data, user: User) =>
  `https://${tenantHostOf(data, user.tenantId)}/${user.username}`;

/** Returns the data that users receive about their own account. */
export const sessionRecord = (data: Data, user: User) => ({
  ...publicUserRecord(user),
  hashid: hashidOf(user),
  identities: Object.fromEntries(
    user.signInMethods
      .filter((method) => method !== 'password')
      .map((method) => [method, user.email]),
  ),
  lang: user.lang,
  status: 'active',
  email: user.email,
  is_teacher: user.isTeacher,
  bio: user.bio,
  tenant_id: user.tenantId,
  created_at: user.createdAt,
  updated_at: user.createdAt,
  registered_at: user.createdAt,
  quota: {
    advertized_max_upload_megabytes: user.uploadMegabytes ?? 250,
    max_upload_megabytes: user.uploadMegabytes ?? 251,
  },
  tenant_type: data.organisations.find(({ id }) => id === user.tenantId)!.type,
  beta: false,
  has_recent_corkels: data.visits.some(({ userId }) => userId === user.id),
  visible: true,
});
