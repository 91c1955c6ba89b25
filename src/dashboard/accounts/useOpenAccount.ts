import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { DashboardNavigationState } from '@/api/accounts/dashboardNavigationState';
import { getUserNamespaceId } from '@/api/accounts/namespaceIds';
import { useDashboardNavigationState } from '@/api/accounts/useDashboardNavigationState';
import { getDateSortingTypeByFolder } from '@/api/boards/boardDates';
import { useCurrentUser } from '@/api/people/useCurrentUser';
import type { CorkelsStackParams } from '@/core/navigation/routes';
import { navigationRef, setParams } from '@/core/navigation/service';
import { useDashboardContext } from '../DashboardProvider';
import { useIsBigScreen } from '../useIsBigScreen';
import type { AccountItem } from './useAccountItems';

/** Returns a function that opens an account, or a global folder such as Recents, in the dashboard. */
export function useOpenAccount() {
  const navigation = useNavigation<NativeStackNavigationProp<CorkelsStackParams>>();
  const isBigScreen = useIsBigScreen();
  const { user } = useCurrentUser();
  const { setDashboardNavigationState } = useDashboardNavigationState();
  const sortingOrder = useDashboardContext((state) => state.sortingOrder);
  const setSortingOrder = useDashboardContext((state) => state.setSortingOrder);

  return (item: AccountItem) => {
    const newState = toNavigationState(item, user?.id);
    clearLinkedLibrary();
    setDashboardNavigationState(newState, {
      onSuccess: () => {
        // Folders show different dates. Recents, for example, shows when the user last opened a board. If the boards
        // are sorted by date, sort them by the date that the new folder shows.
        if (sortingOrder !== 'title') {
          setSortingOrder(getDateSortingTypeByFolder(newState.activeGlobalFolder));
        }
        // Only small screens need to navigate. Big screens show accounts, folders and boards side by side.
        if (!isBigScreen) {
          navigation.navigate(newState.activeFolder ? 'CorkelListScreen' : 'FolderListScreen');
        }
      },
    });
  };
}

/**
 * Clears the linked library from the route's params so that it doesn't reopen after the user switches accounts.
 */
function clearLinkedLibrary() {
  const home = navigationRef.getRootState()?.routes[0];
  if (home?.params) setParams(home.key, { initialLibrarySlug: undefined });
}

function toNavigationState(item: AccountItem, userId?: number): DashboardNavigationState {
  if (item.kind === 'account') {
    return { activeNamespace: item.id, activeGlobalFolder: null, activeFolder: null };
  }
  return {
    activeNamespace: userId === undefined ? null : getUserNamespaceId(userId),
    activeGlobalFolder: item.id,
    // Recents has no folders, so open its boards directly.
    activeFolder:
      item.id === 'combined_recents'
        ? { name: item.title, id: { type: 'global', value: item.id } }
        : null,
  };
}
