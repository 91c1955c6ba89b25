import { useCurrentUser } from '@/api/people/useCurrentUser';
import { CorkelPermission } from '@/surface/settings/CorkelPermission';
import { useSurfaceContext } from '@/surface/state/SurfaceContext';

export function useRequiresPostApproval(): boolean {
  const { wall } = useSurfaceContext().state;
  const { user } = useCurrentUser();
  return !!wall?.require_approval && !new CorkelPermission(user, wall).canModerate;
}
