import { CorkelPermission } from './CorkelPermission';

const builder = { id: 7 };
const viewer = { id: 42 };

// The rights in the order read, write, edit, moderate, administer.
it.each([
  ['a visitor of an open board', undefined, { public_access: 2 }, 'rw'],
  [
    'a visitor, by a number that is no level',
    undefined,
    { public_access: 15, tenant_access: 3 },
    '',
  ],
  ['anybody, by the organisation', undefined, { tenant_access: 4 }, 'rwem'],
  ['a member who may read', viewer, { users: { 42: 1 } }, 'r'],
  ['a member who may edit', viewer, { users: { 42: 4 } }, 'rwe'],
  ['an administrator', viewer, { users: { 42: 8 } }, 'rwema'],
  ['somebody who was shut out', viewer, { users: { 42: 0 } }, ''],
  ['the builder, whose id is a text', { id: '7' }, undefined, 'rwema'],
])('%s', (_, user, privacy_policy, rights) => {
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
