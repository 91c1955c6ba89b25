import type { WallAccess } from '@/api/boards/access';
import type { StoredUser } from '@/core/store/appSlice';
import type { Wall } from '@/records/Wall';
import { getMemberProfile } from './members';

/**
 * Returns whether the user can change the board's access settings. Only the board's creator and users with the
 * "administer" permission can. `user.role` doesn't matter, even if it's "admin".
 */
export function isBoardAdministrator(
  user: StoredUser | null,
  board: Pick<Wall, 'builder'>,
  access: WallAccess | undefined,
): boolean {
  if (!user?.id) return false;
  if (user.id === board.builder.id) return true;
  const member = access?.collaborators.find((one) => getMemberProfile(one).id === user.id);
  return access?.permission === 'administer' || member?.permission === 'administer';
}
