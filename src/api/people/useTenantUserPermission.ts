import { useQuery } from '@tanstack/react-query';
import { useConnectionConfig } from '@/core/connection/connectionConfig';
import { useIsScreenFocused } from '@/core/navigation/useIsScreenFocused';
import { QueryKey } from '@/core/QueryKey';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import { isOrganisation } from '../organisations/isOrganisation';
import { hasKey } from '../replies/hasKey';
import { fetchUserPermissions, type UserPermissions } from './userPermissions';
import { useCurrentUser } from './useCurrentUser';

/**
 * Returns the user's permissions in their organisation. They are undefined on the main site, until the service
 * responds, and after a failed request. In all these cases, treat the user as having every permission.
 */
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
        if (!hasKey(reply, 'status')) return reply;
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
