import { CorkelPermission } from './CorkelPermission';

const builder = { id: 7 };
const viewer = { id: 42 };

// The letters stand for the rights to read, write, edit, moderate and administer.
it.each([
  ['a visitor of an open board', undefined, { public_access: 2 }, 'rw'],
  [
    'a visitor with an unknown access level',
    undefined,
    { public_access: 15, tenant_access: 3 },
    '',
  ],
  ['anybody in the organisation', undefined, { tenant_access: 4 }, 'rwem'],
  ['a member who may read', viewer, { users: { 42: 1 } }, 'r'],
  ['a member who may edit', viewer, { users: { 42: 4 } }, 'rwe'],
  ['an administrator', viewer, { users: { 42: 8 } }, 'rwema'],
  ['a member without access', viewer, { users: { 42: 0 } }, ''],
  ['the builder if the id is a string', { id: '7' }, undefined, 'rwema'],
])('returns the rights of %s', (_, user, privacy_policy, rights) => {
  const permission = new CorkelPermission(user, { builder, privacy_policy });

  const { canRead, canEdit, canModerate, canAdminister } = permission;
  const may = {
    r: canRead,
    w: permission.canWrite(),
    e: canEdit,
    m: canModerate,
    a: canAdminister,
  };
  expect(
    Object.entries(may)
      .flatMap(([right, has]) => (has ? right : []))
      .join(''),
  ).toBe(rights);
  expect(permission.canModifyCorkel).toBe(canAdminister);
});
