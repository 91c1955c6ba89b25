/*
 * Answers requests about users: the session, public records, permissions, follows and the profile
 * picture. The handlers work on the shared data object, so a follow stored by one request shows up
 * when a later one asks for followers. Both lookup functions throw a not-found error instead of
 * returning undefined, which lets handlers use the result unchecked. Routes that act for the
 * signed-in user call requireUser first, while the profile and permission routes also answer
 * visitors.
 */
import { notFound, requireUser, getSignedInUser } from '../access';
import type { Data } from '../data/data';
import type { User } from '../data/users';
import { avatarOf, getProfileUrl, publicUserRecord, sessionRecord } from '../records/users';
import { jsonReply } from '../replies';
import type { Router, ServiceRequest } from '../router';
import { getNumberParam } from '../requestValues';

function getUserById(data: Data, { params }: ServiceRequest): User {
  // A missing id becomes NaN, which equals no id, so it ends in the same not-found error as an
  // unknown number.
  const user = data.users.find(({ id }) => id === Number(params.id));
  if (!user) throw notFound('We do not know this person.');
  return user;
}

/** Returns the user with this username. Ignores case, because links can contain capital letters. */
function getUserByName(data: Data, username: string | undefined | null): User {
  // Only the argument is lowered: "Ada" finds "ada", but a stored username has to be lower case to
  // be found. A missing name stays undefined.
  const name = username?.toLowerCase();
  const user = data.users.find((one) => one.username === name);
  if (!user) throw notFound('We do not know this person.');
  return user;
}

/**
 * Derives the permissions from role and tenant. A student in tenant 2 can make hidden walls for
 * the organisation but no dashboard walls, and starts with "org_wide_unlisted". An owner in tenant
 * 1 can add users and starts with "secret".
 */
function permissionsOf({ role, tenantId }: User) {
  const isSchool = tenantId !== 1;
  const isAdmin = role === 'owner' || role === 'admin';
  return {
    canMakeWalls: true,
    canAddLibrary: role !== 'student',
    canMakeInLibrary: true,
    canMakePrivateWalls: true,
    canMakeOrgWideHiddenWalls: isSchool,
    canMakeOrgWideDashboardWalls: isSchool && role !== 'student',
    canMakePasswordWalls: true,
    canMakeSecretWalls: true,
    canViewGallery: true,
    canAddNewUsers: isAdmin,
    canEditUserRoles: isAdmin,
    defaultWallPrivacy: isSchool ? 'org_wide_unlisted' : 'secret',
  };
}

function follow(data: Data, request: ServiceRequest, follows: boolean) {
  const { id: userId } = requireUser(data, request);
  const followedId = getNumberParam(request, 'user_id') ?? 0;
  if (!data.users.some(({ id }) => id === followedId))
    throw notFound('We do not know this person.');
  // Removes the pair before it may be added again, so following twice leaves one entry and
  // unfollowing a stranger changes nothing. If 7 follows 8, the entry 7-8 goes, while 7-9 and 3-8
  // stay.
  data.follows = data.follows.filter(
    (one) => one.userId !== userId || one.followedId !== followedId,
  );
  if (follows) data.follows.push({ userId, followedId });
  return {};
}

export function usersRoutes(router: Router, data: Data) {
  router.get('/session', (request) => sessionRecord(data, requireUser(data, request)));

  router.get('/api/0.9/users/public_profile.json', ({ query }) =>
    publicUserRecord(getUserByName(data, query.get('username'))),
  );
  router.get('/api/7/users/{id}', (request) => {
    const user = getUserById(data, request);
    // Placed after the spread below, this value replaces a profile_url that the public record
    // might contain.
    const profile = getProfileUrl(data, user);
    return { data: { attributes: { ...publicUserRecord(user), profile_url: profile } } };
  });
  router.get('/api/7/users/{id}/permissions', (request) => ({
    data: { attributes: { permissions: permissionsOf(getUserById(data, request)) } },
  }));

  router.get('/api/1/profiles/{username}', (request) => {
    const user = getUserByName(data, request.params.username);
    // Reading a profile needs no sign-in. Without a reader the id below is undefined, matches no
    // follow, and following is false.
    const reader = getSignedInUser(data, request);
    const profile = {
      following: data.follows.some(
        ({ userId, followedId }) => userId === reader?.id && followedId === user.id,
      ),
      avatar: avatarOf(user),
      bio: user.bio,
      name: user.name,
      username: user.username,
      displayName: user.name,
    };
    return { data: { id: user.id, attributes: { profile } } };
  });
  router.get('/api/user_follows/followers', (request) => {
    const user = requireUser(data, request);
    const followers = data.follows.filter(({ followedId }) => followedId === user.id);
    // Goes through the users rather than the follows, so each follower appears once, in the order
    // of the user list.
    return data.users
      .filter(({ id }) => followers.some(({ userId }) => userId === id))
      .map(publicUserRecord);
  });
  router.post('/api/user_follows.json', (request) => follow(data, request, true));
  router.delete('/api/user_follows.json', (request) => follow(data, request, false));

  router.patch('/api/7/dashboard_settings/user', (request) => {
    const user = requireUser(data, request);
    // A missing field turns into the text "undefined", which is no absolute URL, so it is refused
    // with 422 before the user changes.
    const avatar = String(request.body?.data?.attributes?.avatar);
    if (!URL.canParse(avatar)) {
      return jsonReply(422, { status: '422', title: 'Invalid', detail: 'This is no picture.' });
    }
    user.avatar = avatar;
    return {};
  });
}
