import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useWindowDimensions } from 'react-native';
import type { DashboardNavigationState } from '@/api/accounts/dashboardNavigationState';
import { getUserNamespaceId } from '@/api/accounts/namespaceIds';
import { useDashboardNavigationState } from '@/api/accounts/useDashboardNavigationState';
import { getDateSortingTypeByFolder } from '@/api/boards/boardDates';
import { useCurrentUser } from '@/api/people/useCurrentUser';
import { BREAK_POINT_BIG_SCREEN } from '@/core/layout/dashboardLayout';
import type { CorkelsStackParams } from '@/core/navigation/routes';
import { navigationRef, setParams } from '@/core/navigation/service';
import { useDashboardContext } from '../DashboardProvider';
import type { AccountItem } from './useAccountItems';

/** Gives the function that opens an account, or a folder beside the accounts. */
export function useOpenAccount() {
  const navigation = useNavigation<NativeStackNavigationProp<CorkelsStackParams>>();
  const isBigScreen = useWindowDimensions().width >= BREAK_POINT_BIG_SCREEN;
  const { user } = useCurrentUser();
  const { setDashboardNavigationState } = useDashboardNavigationState();
  const sortingOrder = useDashboardContext((state) => state.sortingOrder);
  const setSortingOrder = useDashboardContext((state) => state.setSortingOrder);

  return (item: AccountItem) => {
    const choice = chosenBy(item, user?.id);
    forgetLibraryOfLink();
    setDashboardNavigationState(choice, {
      onSuccess: () => {
        // Whoever sorts by name goes on doing so; a date follows the folder.
        if (sortingOrder !== 'title') {
          setSortingOrder(getDateSortingTypeByFolder(choice.activeGlobalFolder));
        }
        // On a big screen everything stands side by side.
        if (!isBigScreen) {
          navigation.navigate(choice.activeFolder ? 'CorkelListScreen' : 'FolderListScreen');
        }
      },
    });
  };
}

/** The home keeps the name of a library that a link led to, for whoever has to sign in again there. */
function forgetLibraryOfLink() {
  const home = navigationRef.getRootState()?.routes[0];
  if (home?.params) setParams(home.key, { initialLibrarySlug: undefined });
}

function chosenBy(item: AccountItem, userId?: number): DashboardNavigationState {
  if (item.kind === 'account') {
    return { activeNamespace: item.id, activeGlobalFolder: null, activeFolder: null };
  }
  return {
    activeNamespace: userId === undefined ? null : getUserNamespaceId(userId),
    activeGlobalFolder: item.id,
    // The recent boards stand in no folders.
    activeFolder:
      item.id === 'combined_recents'
        ? { name: item.title, id: { type: 'global', value: item.id } }
        : null,
  };
}
