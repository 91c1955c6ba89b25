/*
 * Answers requests about people: the session, public profiles, permissions, followers and the
 * avatar. Handlers find the person by number or by username, or take the signed-in one, and pass
 * it to the record helpers that build the reply. The lookups throw when they find nobody, so the
 * code after them needs no check. Follows are pairs of userId and followedId in data.follows,
 * which the follow routes replace and the profile and follower routes read.
 */
import { notFound, requirePerson, signedInPerson } from '../access';
import type { Data } from '../data/data';
import type { Person } from '../data/people';
import { avatarOf, profileAddress, publicPerson, sessionRecord } from '../records/people';
import { json } from '../replies';
import type { Router, ServiceRequest } from '../router';
import { getNumberParam } from '../request_values';

function personById(data: Data, { params }: ServiceRequest): Person {
  // Path parameters are text, so "12" becomes 12 before the strict comparison. Text that is no
  // number becomes NaN, which equals no ID and ends in the not-found reply.
  const person = data.people.find(({ id }) => id === Number(params.id));
  if (!person) throw notFound('We do not know this person.');
  return person;
}

/** Finds a user by name. Ignores case, because links can contain capital letters. */
function personByName(data: Data, username: string | undefined | null): Person {
  // Only the requested name is lowercased. Stored usernames are compared as they are, so they must
  // be lowercase to be found.
  const name = username?.toLowerCase();
  const person = data.people.find((one) => one.username === name);
  if (!person) throw notFound('We do not know this person.');
  return person;
}

function permissionsOf({ role, tenantId }: Person) {
  // Tenant 1 is the one that does not count as a school. A teacher in tenant 5 gets
  // org_wide_unlisted as the default privacy and may make org-wide dashboard walls, while the same
  // role in tenant 1 gets secret and may not.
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
  const { id: userId } = requirePerson(data, request);
  // A missing user_id becomes 0, which then has to pass the same existence check as any other ID.
  const followedId = getNumberParam(request, 'user_id') ?? 0;
  if (!data.people.some(({ id }) => id === followedId))
    throw notFound('We do not know this person.');
  // Removing the pair first keeps it unique: following twice leaves one entry, and unfollowing
  // somebody who was not followed changes nothing.
  data.follows = data.follows.filter(
    (one) => one.userId !== userId || one.followedId !== followedId,
  );
  if (follows) data.follows.push({ userId, followedId });
  return {};
}

export function peopleRoutes(router: Router, data: Data) {
  router.get('/session', (request) => sessionRecord(data, requirePerson(data, request)));

  router.get('/api/0.9/users/public_profile.json', ({ query }) =>
    publicPerson(personByName(data, query.get('username'))),
  );
  router.get('/api/7/users/{id}', (request) => {
    const person = personById(data, request);
    const profile = profileAddress(data, person);
    return { data: { attributes: { ...publicPerson(person), profile_url: profile } } };
  });
  router.get('/api/7/users/{id}/permissions', (request) => ({
    data: { attributes: { permissions: permissionsOf(personById(data, request)) } },
  }));

  router.get('/api/1/profiles/{username}', (request) => {
    const person = personByName(data, request.params.username);
    // Signing in is optional here. Without a reader, the ID below is undefined, so following is
    // false.
    const reader = signedInPerson(data, request);
    const profile = {
      following: data.follows.some(
        ({ userId, followedId }) => userId === reader?.id && followedId === person.id,
      ),
      avatar: avatarOf(person),
      bio: person.bio,
      name: person.name,
      username: person.username,
      displayName: person.name,
    };
    return { data: { id: person.id, attributes: { profile } } };
  });
  router.get('/api/user_follows/followers', (request) => {
    const person = requirePerson(data, request);
    const followers = data.follows.filter(({ followedId }) => followedId === person.id);
    // Going through the people instead of the follows gives the order of data.people and skips
    // follows whose user no longer exists.
    return data.people
      .filter(({ id }) => followers.some(({ userId }) => userId === id))
      .map(publicPerson);
  });
  router.post('/api/user_follows.json', (request) => follow(data, request, true));
  router.delete('/api/user_follows.json', (request) => follow(data, request, false));

  router.patch('/api/7/dashboard_settings/user', (request) => {
    const person = requirePerson(data, request);
    // A missing avatar becomes the text "undefined", which is no URL, so it gets the same 422
    // reply as a malformed address.
    const avatar = String(request.body?.data?.attributes?.avatar);
    if (!URL.canParse(avatar)) {
      return json(422, { status: '422', title: 'Invalid', detail: 'This is no picture.' });
    }
    person.avatar = avatar;
    return {};
  });
}
