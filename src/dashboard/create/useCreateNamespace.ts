import { getLibraryNamespaceId, getNamespaceId } from '@/api/accounts/namespaceIds';
import { useDashboardSettings } from '@/api/accounts/useDashboardSettings';
import { useNamespaces } from '@/api/accounts/useNamespaces';
import { useDashboardContext } from '../DashboardProvider';

/** The account in which a new board is made: the chosen one, else the default library, else the first of all. */
export function useCreateNamespace() {
  const { namespaces, refetchNamespaces } = useNamespaces();
  const { dashboardSettings, refetchDashboardSettings } = useDashboardSettings();
  const chosen = useDashboardContext((state) => state.activeCreateWallNamespace);
  const chooseNamespace = useDashboardContext((state) => state.setActiveCreateWallNamespace);

  // From the fresh list: what is allowed in an account can have changed since it was chosen.
  const find = (id: string) => namespaces.find((one) => getNamespaceId(one) === id);
  const defaultLibraryId = parseInt(dashboardSettings?.defaultLibrary.libraryId ?? '', 10);
  const namespace =
    (chosen && find(getNamespaceId(chosen))) ??
    find(getLibraryNamespaceId(defaultLibraryId)) ??
    namespaces[0];

  return { namespaces, namespace, chooseNamespace, refetchNamespaces, refetchDashboardSettings };
}
