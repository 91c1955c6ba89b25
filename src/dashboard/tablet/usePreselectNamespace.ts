import { useEffect, useEffectEvent } from 'react';
import {
  getLibraryNamespaceId,
  getNamespaceId,
  type NamespaceId,
} from '@/api/accounts/namespaceIds';
import { useDashboardNavigationState } from '@/api/accounts/useDashboardNavigationState';
import { useDashboardSettings } from '@/api/accounts/useDashboardSettings';
import { useNamespaces } from '@/api/accounts/useNamespaces';
import { useDashboardContext } from '../DashboardProvider';

/**
 * Preselects the account for new boards: the open account or, in a global folder such as Recents, the default library.
 */
export function usePreselectNamespace() {
  const { activeNamespace, activeGlobalFolder } = useDashboardNavigationState();
  const { dashboardSettings } = useDashboardSettings();
  const { namespaces } = useNamespaces();
  const choose = useDashboardContext((state) => state.setActiveCreateWallNamespace);

  const defaultLibraryId = dashboardSettings?.defaultLibrary.libraryId;
  const preselectedId: NamespaceId | null =
    activeGlobalFolder && defaultLibraryId
      ? getLibraryNamespaceId(parseInt(defaultLibraryId, 10))
      : activeNamespace;
  const isLoaded = namespaces.some((namespace) => getNamespaceId(namespace) === preselectedId);

  const preselect = useEffectEvent(() =>
    choose(namespaces.find((namespace) => getNamespaceId(namespace) === preselectedId) ?? null),
  );
  // Don't run this each time the accounts are fetched again, because that would undo the user's choice.
  useEffect(() => preselect(), [preselectedId, isLoaded, activeGlobalFolder]);
}
