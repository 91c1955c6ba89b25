import { aUser } from './fixtures';
import { toCamelCaseKeys } from './keyCase';
import { User } from './User';
import { UserProfile } from './UserProfile';

it('reads the session user, also one without the newer flags', () => {
  expect(User.parse(aUser())).toEqual(toCamelCaseKeys(aUser()));
});

it('reads a status, a role and a kind of organisation that the app does not know', () => {
  const reply = { ...aUser(), status: 'inactive', role: 'guest', tenant_type: 'club' };

  expect(User.parse(reply)).toMatchObject({
    status: 'unknown',
    role: 'unknown',
    tenantType: 'unknown',
  });
});

it('refuses the body of an error in place of a user', () => {
  expect(() => User.parse({ error: 'Unauthorized' })).toThrow();
});

it('names the picture and the registration of a profile in the words of the app', () => {
  const shared = { id: 7, username: null, name: 'Ms Maple', role: null };

  expect(
    UserProfile.parse({
      ...shared,
      short_name: 'Maple',
      display_name: 'Ms Maple',
      avatar: 'https://static.corkel.test/maple.png',
      registered: false,
      profile_url: null,
    }),
  ).toEqual({
    ...shared,
    shortName: 'Maple',
    displayName: 'Ms Maple',
    avatarUrl: 'https://static.corkel.test/maple.png',
    isRegistered: false,
    profileUrl: null,
  });
});
