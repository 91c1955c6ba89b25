import type { WallAccess } from '@/api/boards/access';
import type { StoredUser } from '@/core/store/appSlice';
import type { Wall } from '@/records/Wall';

/**
 * Whether the user can change the board's access settings. Only the board's creator and users with the "administer"
 * permission can. `user.role` doesn't matter, even if it's "admin".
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
