import { aUser, aUserProfile } from './records.testing';
import { toCamelCaseKeys } from './keyCase';
import { User } from './User';
import { UserProfile } from './UserProfile';

it('reads a user without the optional fields', () => {
  expect(User.parse(aUser())).toEqual(toCamelCaseKeys(aUser()));
});

it('reads an unknown status, role and tenant type as "unknown"', () => {
  const reply = { ...aUser(), status: 'inactive', role: 'guest', tenant_type: 'club' };

  expect(User.parse(reply)).toMatchObject({
    status: 'unknown',
    role: 'unknown',
    tenantType: 'unknown',
  });
});

it('rejects an error reply', () => {
  expect(() => User.parse({ error: 'Unauthorized' })).toThrow();
});

it('renames the `avatar` and `registered` fields of a profile', () => {
  expect(UserProfile.parse(aUserProfile())).toEqual({
    id: 7,
    username: null,
    name: 'Ms Maple',
    shortName: 'Maple',
    displayName: 'Ms Maple',
    role: null,
    avatarUrl: 'https://static.corkel.test/maple.png',
    isRegistered: false,
    profileUrl: null,
  });
});

it.each([null, undefined])('reads the profile of a user whose name is %s', (name) => {
  const profile = UserProfile.parse(aUserProfile({ name, display_name: 'maple' }));
  expect(profile.displayName).toBe('maple');
});
