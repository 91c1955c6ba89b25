import { useCurrentUser } from '@/api/people/useCurrentUser';
import { CorkelPermission } from '@/surface/settings/CorkelPermission';
import { useSurfaceContext } from '@/surface/state/SurfaceContext';

/** Returns whether a moderator must approve the user's posts on the open board. */
export function useRequiresPostApproval(): boolean {
  const { wall } = useSurfaceContext().state;
  const { user } = useCurrentUser();
  return Boolean(wall?.require_approval) && !new CorkelPermission(user, wall!).canModerate;
}
