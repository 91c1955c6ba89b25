import { toSnakeCaseKeys } from './keyCase';
import { User } from './User';
import { UserProfile } from './UserProfile';

const user = {
  id: 7,
  hashid: null,
  name: 'Ms Maple',
  shortName: 'Maple',
  username: 'ms_maple',
  identities: { google: 'maple@school.test' },
  avatar: 'https://static.corkel.test/maple.png',
  lang: 'en',
  status: 'active',
  role: 'teacher',
  email: 'maple@school.test',
  isTeacher: true,
  bio: null,
  tenantId: 1,
  createdAt: '2026-03-04T10:11:12Z',
  updatedAt: '2026-03-04T10:11:12Z',
  registeredAt: null,
  quota: { advertizedMaxUploadMegabytes: 25, maxUploadMegabytes: 26 },
  tenantType: 'native',
  visible: true,
};

it('reads the session user, also one without the newer flags', () => {
  expect(User.parse(toSnakeCaseKeys(user))).toEqual(user);
});

it('reads a status, a role and a kind of organisation that the app does not know', () => {
  const reply = toSnakeCaseKeys({ ...user, status: 'inactive', role: 'guest', tenantType: 'club' });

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
