import { useQuery } from '@tanstack/react-query';
import { useConnectionConfig } from '@/core/connection/connectionConfig';
import { useIsScreenFocused } from '@/core/navigation/useIsScreenFocused';
import { QueryKey } from '@/core/QueryKey';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import { isOrganisation } from '../organisations/isOrganisation';
import { hasMember } from '../replies/hasMember';
import { fetchUserPermissions, type UserPermissions } from './permissions';
import { useCurrentUser } from './useCurrentUser';

/** What the user may do in their organisation. Without an answer, nothing is forbidden. */
export function useTenantUserPermission(): { userPermission: UserPermissions | undefined } {
  const client = useApiClient();
  const { user } = useCurrentUser();
  const { tenant } = useConnectionConfig();
  const isFocused = useIsScreenFocused();

  const { data: userPermission } = useQuery({
    queryKey: [QueryKey.fetchTenantUserPermissions],
    queryFn: async () => {
      try {
        const reply = await client.request(fetchUserPermissions, { userId: user!.id });
        if (!hasMember(reply, 'status')) return reply as UserPermissions;
        throw reply;
      } catch (error) {
        console.warn('[useTenantUserPermission] Get tenant permissions error:', error);
        return null;
      }
    },
    enabled: isFocused && user !== null && isOrganisation(tenant),
  });
  return { userPermission: userPermission ?? undefined };
}
