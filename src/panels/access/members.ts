import type { BoardMember, WallCollaborator } from '@/api/boards/access';

/** A member's user ID, or their email address if they were invited by email and have no ID yet. */
export type MemberKey = number | string;

export const getCollaboratorIdOrEmail = (member: BoardMember): MemberKey =>
  'id' in member ? member.id : member.email;

/** Profile fields such as `name` are missing if the member was invited by email. */
export const getMemberProfile = (member: BoardMember): Partial<WallCollaborator> => member;

export const getMemberName = (member: BoardMember): string => {
  const { name, username, email } = getMemberProfile(member);
  return name || username || email || '';
};

export function hasMemberKey(member: BoardMember, key: MemberKey): boolean {
  if (typeof key === 'number') return getMemberProfile(member).id === key;
  return member.email?.toLowerCase() === key.toLowerCase();
}

export const isSameMember = (one: BoardMember, other: BoardMember): boolean =>
  hasMemberKey(one, getCollaboratorIdOrEmail(other)) ||
  hasMemberKey(other, getCollaboratorIdOrEmail(one)) ||
  Boolean(one.email && hasMemberKey(other, one.email));
