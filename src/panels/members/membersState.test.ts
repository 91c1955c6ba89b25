import type { BoardMember } from '@/api/boards/access';
import {
  addCollaborator,
  updateCollaborator,
  buildInitialMembersState,
  mergeMemberChanges,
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
const invitedByEmail: BoardMember = {
  email: 'new@example.org',
  permission: 'read',
  status: 'invited',
};

type Action = Parameters<typeof membersReducer>[1];
const after = (...actions: Action[]) =>
  actions.reduce(membersReducer, buildInitialMembersState([ann, carl, invitedByEmail]));

const add = (collaborator: BoardMember) => addCollaborator({ collaborator });
const remove = (collaboratorIdOrEmail: number | string) =>
  removeCollaborator({ collaboratorIdOrEmail });
const setPermission = (
  collaboratorIdOrEmail: number | string,
  permission: BoardMember['permission'],
) => updateCollaborator({ collaboratorIdOrEmail, changes: { permission } });

const invitedAnn: BoardMember = { ...ann, permission: 'read', status: 'invited' };

it.each<[string, Action[], BoardMember[]]>([
  [
    'removed and added again',
    [setPermission(12, 'edit'), remove(12), add(invitedAnn)],
    [carl, invitedByEmail, invitedAnn],
  ],
  [
    'added twice',
    [add(person(14, 'eva@x.org')), add(person(14, 'eva@x.org'))],
    [ann, carl, invitedByEmail, person(14, 'eva@x.org')],
  ],
  [
    'added again by email address',
    [add({ ...invitedByEmail, email: 'Ann@Example.org' })],
    [ann, carl, invitedByEmail],
  ],
  [
    'invited by email and then added as a user',
    [add(person(15, 'NEW@example.org'))],
    [ann, carl, invitedByEmail],
  ],
  ['invited by email and then removed', [remove('new@example.org')], [ann, carl]],
])('lists each current member exactly once after one was %s', (_, actions, members) => {
  expect(currentMembers(after(...actions))).toEqual(members);
});

it.each<[string, Action[]]>([
  ['a permission is changed back', [setPermission(12, 'edit'), setPermission(12, 'write')]],
  ['a member is added and removed', [add(person(14, 'eva@x.org')), remove(14)]],
])('has no unsaved changes after %s', (_, actions) => {
  expect(hasUnsavedChanges(after(...actions))).toBe(false);
});

it("saves only the user's own changes to a list that others have changed", () => {
  const eva = person(14, 'eva@x.org', { permission: 'read' });
  const { changes } = after(
    setPermission(12, 'edit'),
    setPermission(13, 'edit'),
    add(eva),
    remove('new@example.org'),
  );
  // Meanwhile, Carl was removed, Eva was added, and the invited person created an account.
  const latest = [ann, { ...eva, permission: 'write' as const }, person(16, 'new@example.org')];

  expect(mergeMemberChanges(latest, changes)).toEqual([
    { ...ann, permission: 'edit' },
    { ...eva, permission: 'write' },
  ]);
});
