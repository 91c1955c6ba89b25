import type { BoardMember, WallAccess } from '@/api/boards/access';
import { aWall } from '@/records/records.testing';
import { Wall } from '@/records/Wall';
import { isBoardAdministrator } from './isBoardAdministrator';

const wall = Wall.parse(aWall());
const builder = { id: wall.builder.id };
const other = { id: 99 };

const access = (fields: Partial<WallAccess> = {}): WallAccess => ({
  wallId: 12,
  privacyPolicyId: 1,
  permission: 'write',
  collaborators: [],
  ...fields,
});
const member = (permission: BoardMember['permission']) =>
  access({ collaborators: [{ id: 99, permission } as BoardMember] });

it.each<[string, boolean, Parameters<typeof isBoardAdministrator>]>([
  ['the builder of a board whose settings have not loaded', true, [builder, wall, undefined]],
  ['a guest', false, [null, wall, access({ permission: 'administer' })]],
  ['a visitor', false, [other, wall, access()]],
  [
    'a visitor of a board that everyone may administer',
    true,
    [other, wall, access({ permission: 'administer' })],
  ],
  ['an administrator among the members', true, [other, wall, member('administer')]],
  [
    'an editor who is an admin of the service',
    false,
    [{ ...other, role: 'admin' }, wall, member('edit')],
  ],
])('determines whether %s can change the access settings: %s', (_, isAdministrator, args) => {
  expect(isBoardAdministrator(...args)).toBe(isAdministrator);
});
