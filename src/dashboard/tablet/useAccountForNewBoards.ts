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

/** A new board is made in the account that the dashboard shows, until the person picks another. */
export function useAccountForNewBoards() {
  const { activeNamespace, activeGlobalFolder } = useDashboardNavigationState();
  const { dashboardSettings } = useDashboardSettings();
  const { namespaces } = useNamespaces();
  const choose = useDashboardContext((state) => state.setActiveCreateWallNamespace);

  const defaultLibraryId = dashboardSettings?.defaultLibrary.libraryId;
  const wanted: NamespaceId | null =
    activeGlobalFolder && defaultLibraryId
      ? getLibraryNamespaceId(parseInt(defaultLibraryId, 10))
      : activeNamespace;
  const isKnown = namespaces.some((one) => getNamespaceId(one) === wanted);

  const follow = useEffectEvent(() =>
    choose(namespaces.find((one) => getNamespaceId(one) === wanted) ?? null),
  );
  // Not with every new list of accounts: that would undo what the person has picked.
  useEffect(() => follow(), [wanted, isKnown, activeGlobalFolder]);
}
