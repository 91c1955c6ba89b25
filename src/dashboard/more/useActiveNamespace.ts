/*
 * Chooses the account name to show. For a library, the name is looked up in the loaded namespaces
 * by ID; otherwise the tenant's name is used, then the user's name, then the username.
 */
import { getNamespaceId, isLibraryNamespaceId } from '@/api/accounts/namespaceIds';
import { useDashboardNavigationState } from '@/api/accounts/useDashboardNavigationState';
import { useNamespaces } from '@/api/accounts/useNamespaces';
import { useCurrentUser } from '@/api/people/useCurrentUser';
import { useConnectionConfig } from '@/core/connection/connectionConfig';

/** Returns the name of the account whose boards are visible, or an empty string until it has loaded. */
export function useActiveNamespace() {
  const { user } = useCurrentUser();
  const { tenant } = useConnectionConfig();
  const { namespaces } = useNamespaces();
  const { activeNamespace } = useDashboardNavigationState();

  if (activeNamespace && isLibraryNamespaceId(activeNamespace)) {
    // A library that isn't found gives an empty string, not the user's name, which would be the
    // wrong account.
    const library = namespaces.find((namespace) => getNamespaceId(namespace) === activeNamespace);
    return { activeNamespaceName: library?.name ?? '' };
  }
  // Uses `||` so that an empty name also falls through to the next one.
  return { activeNamespaceName: tenant?.name || user?.name || user?.username || '' };
}
