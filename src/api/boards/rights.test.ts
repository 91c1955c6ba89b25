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
  ['somebody without a policy', aBoard(), member, false],
  ['a guest of an open board', aBoard({ public_access: 2 }), null, true],
  ['a guest of a board to be read', aBoard({ public_access: 1, users: { 8: 2 } }), null, false],
  ['a member who may write', aBoard({ users: { 8: 2 } }), member, true],
  ['a member who may read', aBoard({ users: { 8: 1 } }), member, false],
  [
    'an account of the organisation',
    aBoard({ tenant_access: 2 }),
    { id: 9, registered_at: '2026' },
    true,
  ],
  ['a person without an account', aBoard({ tenant_access: 2 }), { id: 9 }, false],
  ['anybody on a refused board', {}, owner, false],
])('%s may write: %4$s', (_, board, user, mayWrite) => {
  expect(isCorkelWritable(board, user)).toBe(mayWrite);
});

it.each([
  ['the owner', aBoard(), owner, true],
  ['a member who administers', aBoard({ users: { 8: 8 } }), member, true],
  ['a member with further bits', aBoard({ users: { 8: 15 } }), member, false],
  ['an administrator of the service', {}, { id: 1, role: 'admin' }, true],
  ['a guest', aBoard({ public_access: 8 }), null, false],
])('%s administers: %4$s', (_, board, user, isAdmin) => {
  expect(isUserAdmin(board, user)).toBe(isAdmin);
});

it('counts whoever the board names among its contributors, also without any right', () => {
  const board = aBoard({ users: { 8: 0 } });
  expect([member, owner, null].map((user) => isUserContributor(board, user))).toEqual([
    true,
    false,
    false,
  ]);
});
