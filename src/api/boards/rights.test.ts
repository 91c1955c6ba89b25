import type { Board } from './Board';
import { isCorkelWritable, isUserAdmin, isUserContributor } from './rights';

const owner = { id: 7 };
const member = { id: 8 };

const aBoard = (policy?: Board['privacy_policy']): Board => ({
  builder: owner,
  privacy_policy: policy,
});

beforeEach(() => {
  jest.spyOn(console, 'warn').mockReturnValue();
});

it.each([
  ['the owner', aBoard(), owner, true],
  ['another user of a board without a privacy policy', aBoard(), member, false],
  ['a guest of an open board', aBoard({ public_access: 2 }), null, true],
  ['a guest of a read-only board', aBoard({ public_access: 1, users: { 8: 2 } }), null, false],
  ['a member with write permission', aBoard({ users: { 8: 2 } }), member, true],
  ['a member with read permission', aBoard({ users: { 8: 1 } }), member, false],
  [
    'a registered user of the organisation',
    aBoard({ tenant_access: 2 }),
    { id: 9, registered_at: '2026' },
    true,
  ],
  ['an unregistered user', aBoard({ tenant_access: 2 }), { id: 9 }, false],
  ['a user of a board that could not be loaded', {}, owner, false],
])('returns whether %s may write', (_, board, user, mayWrite) => {
  expect(isCorkelWritable(board, user)).toBe(mayWrite);
});

it.each([
  ['the owner', aBoard(), owner, true],
  ['a member with admin permission', aBoard({ users: { 8: 8 } }), member, true],
  ['a member with an unknown access level', aBoard({ users: { 8: 15 } }), member, false],
  ['an administrator of the service', {}, { id: 1, role: 'admin' }, true],
  ['a guest', aBoard({ public_access: 8 }), null, false],
])('returns whether %s has admin rights', (_, board, user, isAdmin) => {
  expect(isUserAdmin(board, user)).toBe(isAdmin);
});

it('counts every listed member as a contributor, even without permissions', () => {
  const board = aBoard({ users: { 8: 0 } });
  expect([member, owner, null].map((user) => isUserContributor(board, user))).toEqual([
    true,
    false,
    false,
  ]);
});
