import type { WallAccess } from '@/api/boards/access';
import type { StoredUser } from '@/core/store/appSlice';
import type { Wall } from '@/records/Wall';

/**
 * Whether the user can change the board's access settings, because they created it or are one of its administrators. An
 * "admin" role in the user's own account isn't enough.
 */
export function isBoardAdministrator(
  user: StoredUser | null,
  board: Pick<Wall, 'builder'>,
  access: WallAccess | undefined,
): boolean {
  if (!user?.id) return false;
  if (user.id === board.builder.id) return true;
  if (!access) return false;
  const isAdministrator = (member: object & { permission: string }) =>
    'id' in member && member.id === user.id && member.permission === 'administer';
  return access.permission === 'administer' || access.collaborators.some(isAdministrator);
}
