import { aUser } from './records.testing';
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
