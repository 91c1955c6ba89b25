import type { BoardMember, WallAccessPermission } from '@/api/boards/access';
import { isMember, isSamePerson, type MemberKey } from '../access/members';

type MemberChanges = { permission: WallAccessPermission };

/** What somebody does to a board's members until they save it. */
export type MembersState = {
  originalCollaborators: readonly BoardMember[];
  changes: {
    added: readonly BoardMember[];
    updated: ReadonlyMap<MemberKey, MemberChanges>;
    removed: readonly MemberKey[];
  };
};

export const buildInitialMembersState = (
  originalCollaborators: readonly BoardMember[],
): MembersState => ({
  originalCollaborators,
  changes: { added: [], updated: new Map(), removed: [] },
});

type Named = { collaboratorIdOrEmail: MemberKey };

export const applyChanges = (payload: Named & { changes: MemberChanges }) =>
  ({ type: '@members/APPLY_CHANGES', payload }) as const;
export const addCollaborator = (payload: { collaborator: BoardMember }) =>
  ({ type: '@members/ADD_COLLABORATOR', payload }) as const;
export const removeCollaborator = (payload: Named) =>
  ({ type: '@members/REMOVE_COLLABORATOR', payload }) as const;

type MembersAction = ReturnType<
  typeof applyChanges | typeof addCollaborator | typeof removeCollaborator
>;

export function membersReducer(state: MembersState, action: MembersAction): MembersState {
  switch (action.type) {
    case '@members/APPLY_CHANGES':
      return change(state, action.payload);
    case '@members/ADD_COLLABORATOR':
      return add(state, action.payload.collaborator);
    case '@members/REMOVE_COLLABORATOR':
      return remove(state, action.payload.collaboratorIdOrEmail);
  }
}

function change(
  state: MembersState,
  { collaboratorIdOrEmail: key, changes }: Named & { changes: MemberChanges },
) {
  const { added, updated } = state.changes;
  if (added.some((member) => isMember(member, key))) {
    const merged = added.map((member) =>
      isMember(member, key) ? { ...member, ...changes } : member,
    );
    return withChanges(state, { added: merged });
  }
  const original = state.originalCollaborators.find((member) => isMember(member, key));
  const others = new Map(updated);
  if (original?.permission === changes.permission) others.delete(key);
  else others.set(key, changes);
  return withChanges(state, { updated: others });
}

/** One person is one entry, however they were found. */
const add = (state: MembersState, collaborator: BoardMember) =>
  currentMembers(state).some((member) => isSamePerson(member, collaborator))
    ? state
    : withChanges(state, { added: [...state.changes.added, collaborator] });

function remove(state: MembersState, key: MemberKey) {
  const { added, updated, removed } = state.changes;
  const others = added.filter((member) => !isMember(member, key));
  if (others.length < added.length) return withChanges(state, { added: others });
  if (removed.includes(key)) return state;
  // Whoever is added again begins with a new permission.
  const stillUpdated = new Map(updated);
  stillUpdated.delete(key);
  return withChanges(state, { updated: stillUpdated, removed: [...removed, key] });
}

const withChanges = (state: MembersState, changes: Partial<MembersState['changes']>) => ({
  ...state,
  changes: { ...state.changes, ...changes },
});

export const hasUnsavedChanges = ({ changes }: MembersState): boolean =>
  changes.added.length + changes.updated.size + changes.removed.length > 0;

export const currentMembers = ({ originalCollaborators, changes }: MembersState): BoardMember[] =>
  changeMembers(originalCollaborators, changes);

/** Lays one person's changes over a list of members, and leaves in it what others have done. */
export function changeMembers(
  members: readonly BoardMember[],
  { added, updated, removed }: MembersState['changes'],
): BoardMember[] {
  const kept = members
    .filter((member) => !removed.some((key) => isMember(member, key)))
    .map((member) => {
      const [, changes] = [...updated].find(([key]) => isMember(member, key)) ?? [];
      return { ...member, ...changes };
    });
  const isNew = (member: BoardMember) => !kept.some((other) => isSamePerson(member, other));
  return [...kept, ...added.filter(isNew)];
}
