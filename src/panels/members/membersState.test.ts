import type { BoardMember } from '@/api/boards/access';
import {
  addCollaborator,
  applyChanges,
  buildInitialMembersState,
  changeMembers,
  currentMembers,
  hasUnsavedChanges,
  membersReducer,
  removeCollaborator,
} from './membersState';

const person = (id: number, email: string, fields: Partial<BoardMember> = {}): BoardMember => ({
  id,
  email,
  name: email.split('@')[0]!,
  username: email,
  avatar: '',
  permission: 'write',
  status: 'approved',
  ...fields,
});
const ann = person(12, 'ann@example.org');
const carl = person(13, 'carl@example.org');
const byMail: BoardMember = { email: 'new@example.org', permission: 'read', status: 'invited' };

type Action = Parameters<typeof membersReducer>[1];
const after = (...actions: Action[]) =>
  actions.reduce(membersReducer, buildInitialMembersState([ann, carl, byMail]));

const add = (collaborator: BoardMember) => addCollaborator({ collaborator });
const remove = (collaboratorIdOrEmail: number | string) =>
  removeCollaborator({ collaboratorIdOrEmail });
const permit = (collaboratorIdOrEmail: number | string, permission: BoardMember['permission']) =>
  applyChanges({ collaboratorIdOrEmail, changes: { permission } });

const invitedAnn: BoardMember = { ...ann, permission: 'read', status: 'invited' };

it.each<[string, Action[], BoardMember[]]>([
  [
    'removed and added again',
    [permit(12, 'edit'), remove(12), add(invitedAnn)],
    [carl, byMail, invitedAnn],
  ],
  [
    'added twice',
    [add(person(14, 'eva@x.org')), add(person(14, 'eva@x.org'))],
    [ann, carl, byMail, person(14, 'eva@x.org')],
  ],
  ['typed in as an address', [add({ ...byMail, email: 'Ann@Example.org' })], [ann, carl, byMail]],
  ['invited by e-mail and then found', [add(person(15, 'NEW@example.org'))], [ann, carl, byMail]],
  ['known by e-mail and removed', [remove('new@example.org')], [ann, carl]],
])('lists once whoever was %s', (_, actions, members) => {
  expect(currentMembers(after(...actions))).toEqual(members);
});

it.each<[string, Action[]]>([
  ['a permission that is back to the saved one', [permit(12, 'edit'), permit(12, 'write')]],
  ['somebody who was added and removed', [add(person(14, 'eva@x.org')), remove(14)]],
])('has nothing to save after %s', (_, actions) => {
  expect(hasUnsavedChanges(after(...actions))).toBe(false);
});

it('saves its own changes alone over what others have done meanwhile', () => {
  const eva = person(14, 'eva@x.org', { permission: 'read' });
  const { changes } = after(
    permit(12, 'edit'),
    permit(13, 'edit'),
    add(eva),
    remove('new@example.org'),
  );
  // Carl was let out, Eva let in, and the invited person has made an account.
  const latest = [ann, { ...eva, permission: 'write' as const }, person(16, 'new@example.org')];

  expect(changeMembers(latest, changes)).toEqual([
    { ...ann, permission: 'edit' },
    { ...eva, permission: 'write' },
  ]);
});
