import type { BoardMember, WallAccessPermission } from '@/api/boards/access';
import { hasMemberKey, isSameMember, type MemberKey } from '../access/members';

type MemberChanges = { permission: WallAccessPermission };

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

type MemberReference = { collaboratorIdOrEmail: MemberKey };

export const updateCollaborator = (payload: MemberReference & { changes: MemberChanges }) =>
  ({ type: '@members/APPLY_CHANGES', payload }) as const;
export const addCollaborator = (payload: { collaborator: BoardMember }) =>
  ({ type: '@members/ADD_COLLABORATOR', payload }) as const;
export const removeCollaborator = (payload: MemberReference) =>
  ({ type: '@members/REMOVE_COLLABORATOR', payload }) as const;

type MembersAction = ReturnType<
  typeof updateCollaborator | typeof addCollaborator | typeof removeCollaborator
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
  { collaboratorIdOrEmail: key, changes }: MemberReference & { changes: MemberChanges },
) {
  const { added, updated } = state.changes;
  if (added.some((member) => hasMemberKey(member, key))) {
    const merged = added.map((member) =>
      hasMemberKey(member, key) ? { ...member, ...changes } : member,
    );
    return withChanges(state, { added: merged });
  }
  const original = state.originalCollaborators.find((member) => hasMemberKey(member, key));
  const newUpdated = new Map(updated);
  if (original?.permission === changes.permission) newUpdated.delete(key);
  else newUpdated.set(key, changes);
  return withChanges(state, { updated: newUpdated });
}

const add = (state: MembersState, collaborator: BoardMember) =>
  currentMembers(state).some((member) => isSameMember(member, collaborator))
    ? state
    : withChanges(state, { added: [...state.changes.added, collaborator] });

function remove(state: MembersState, key: MemberKey) {
  const { added, removed } = state.changes;
  const others = added.filter((member) => !hasMemberKey(member, key));
  if (others.length < added.length) return withChanges(state, { added: others });
  if (removed.includes(key)) return state;
  return withChanges(state, { removed: [...removed, key] });
}

const withChanges = (state: MembersState, changes: Partial<MembersState['changes']>) => ({
  ...state,
  changes: { ...state.changes, ...changes },
});

export const hasUnsavedChanges = ({ changes }: MembersState): boolean =>
  changes.added.length + changes.updated.size + changes.removed.length > 0;

export const currentMembers = ({ originalCollaborators, changes }: MembersState): BoardMember[] =>
  mergeMemberChanges(originalCollaborators, changes);

/** Applies the user's changes to the latest list of members, which other users may have changed in the meantime. */
export function mergeMemberChanges(
  members: readonly BoardMember[],
  { added, updated, removed }: MembersState['changes'],
): BoardMember[] {
  const kept = members
    .filter((member) => !removed.some((key) => hasMemberKey(member, key)))
    .map((member) => {
      const [, changes] = [...updated].find(([key]) => hasMemberKey(member, key)) ?? [];
      return { ...member, ...changes };
    });
  const isNew = (member: BoardMember) => !kept.some((other) => isSameMember(member, other));
  return [...kept, ...added.filter(isNew)];
}
