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
  ['the owner', aBoard(), owner],
  ['a guest of an open board', aBoard({ public_access: 2 }), null],
  ['a member with write permission', aBoard({ users: { 8: 2 } }), member],
  [
    'a registered user of the organisation',
    aBoard({ tenant_access: 2 }),
    { id: 9, registered_at: '2026' },
  ],
])('lets %s write', (_, board, user) => {
  expect(isCorkelWritable(board, user)).toBe(true);
});

it.each([
  ['another user of a board without a privacy policy', aBoard(), member],
  ['a guest of a read-only board', aBoard({ public_access: 1, users: { 8: 2 } }), null],
  ['a member with read permission', aBoard({ users: { 8: 1 } }), member],
  ['an unregistered user', aBoard({ tenant_access: 2 }), { id: 9 }],
  ['the owner of a board that could not be loaded', {}, owner],
])('does not let %s write', (_, board, user) => {
  expect(isCorkelWritable(board, user)).toBe(false);
});

it.each([
  ['the owner', aBoard(), owner],
  ['a member with admin permission', aBoard({ users: { 8: 8 } }), member],
  ['an administrator of the service', {}, { id: 1, role: 'admin' }],
])('gives admin rights to %s', (_, board, user) => {
  expect(isUserAdmin(board, user)).toBe(true);
});

it.each([
  ['a member with an unknown access level', aBoard({ users: { 8: 15 } }), member],
  ['a guest', aBoard({ public_access: 8 }), null],
])('does not give admin rights to %s', (_, board, user) => {
  expect(isUserAdmin(board, user)).toBe(false);
});

it('counts every listed member as a contributor, even without permissions', () => {
  const board = aBoard({ users: { 8: 0 } });
  expect([member, owner, null].map((user) => isUserContributor(board, user))).toEqual([
    true,
    false,
    false,
  ]);
});
