import { getLibraryNamespaceId, getNamespaceId } from '@/api/accounts/namespaceIds';
import { useDashboardSettings } from '@/api/accounts/useDashboardSettings';
import { useNamespaces } from '@/api/accounts/useNamespaces';
import { useDashboardContext } from '../DashboardProvider';

/** Returns the account for a new board: the user's choice, or else the default library or the first account. */
export function useNewBoardNamespace() {
  const { namespaces, refetchNamespaces } = useNamespaces();
  const { dashboardSettings, refetchDashboardSettings } = useDashboardSettings();
  const chosen = useDashboardContext((state) => state.activeCreateWallNamespace);
  const chooseNamespace = useDashboardContext((state) => state.setActiveCreateWallNamespace);

  // Look the account up in the latest list, because its permissions may have changed since the user chose it.
  const find = (id: string) => namespaces.find((namespace) => getNamespaceId(namespace) === id);
  const defaultLibraryId = parseInt(dashboardSettings?.defaultLibrary.libraryId ?? '', 10);
  const namespace =
    (chosen && find(getNamespaceId(chosen))) ??
    find(getLibraryNamespaceId(defaultLibraryId)) ??
    namespaces[0];

  return { namespaces, namespace, chooseNamespace, refetchNamespaces, refetchDashboardSettings };
}
