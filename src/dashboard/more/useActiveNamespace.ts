import { getNamespaceId, isLibraryNamespaceId } from '@/api/accounts/namespaceIds';
import { useDashboardNavigationState } from '@/api/accounts/useDashboardNavigationState';
import { useNamespaces } from '@/api/accounts/useNamespaces';
import { useCurrentUser } from '@/api/people/useCurrentUser';
import { useConnectionConfig } from '@/core/connection/connectionConfig';

/** The name of the account whose boards are shown; empty while it is not known. */
export function useActiveNamespace() {
  const { user } = useCurrentUser();
  const { tenant } = useConnectionConfig();
  const { namespaces } = useNamespaces();
  const { activeNamespace } = useDashboardNavigationState();

  if (activeNamespace && isLibraryNamespaceId(activeNamespace)) {
    const library = namespaces.find((one) => getNamespaceId(one) === activeNamespace);
    return { activeNamespaceName: library?.name || library?.slug || '' };
  }
  return { activeNamespaceName: tenant?.name || user?.name || user?.username || '' };
}
