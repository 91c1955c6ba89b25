import type { BoardMember, WallCollaborator } from '@/api/boards/access';

/** What a member goes by: people who are known by e-mail alone have no number. */
export type MemberKey = number | string;

export const getCollaboratorIdOrEmail = (member: { email?: string | null }): MemberKey =>
  'id' in member ? (member.id as number) : (member.email ?? '');

/** A member's record as far as it tells of a person. */
export const profileOf = (member: BoardMember): Partial<WallCollaborator> => member;

export const memberName = (member: BoardMember): string => {
  const { name, username, email } = profileOf(member);
  return name || username || email || '';
};

/** An invitation goes by its e-mail address until somebody takes it, and then by their number. */
export function isMember(member: BoardMember, key: MemberKey): boolean {
  if (typeof key === 'number') return profileOf(member).id === key;
  return member.email?.toLowerCase() === key.toLowerCase();
}

export const isSamePerson = (one: BoardMember, other: BoardMember): boolean =>
  isMember(one, getCollaboratorIdOrEmail(other)) ||
  isMember(other, getCollaboratorIdOrEmail(one)) ||
  Boolean(one.email && isMember(other, one.email));
