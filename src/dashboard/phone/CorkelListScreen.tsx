import { useBottomTabBarHeight } from '@react-navigation/bottom-tabs';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDashboardNavigationState } from '@/api/accounts/useDashboardNavigationState';
import { useGlobalFolder } from '@/api/accounts/useGlobalFolder';
import { useFormFactor } from '@/core/layout/useLayout';
import { useTranslation } from '@/i18n/IntlProvider';
import { DashboardWallsContainer } from '../boards/DashboardWallsContainer';
import { useDashboardWallsFilters } from '../boards/useDashboardWallsFilters';
import { useSortingOrder } from '../boards/useSortingOrder';
import { useFolderTitle } from '../folders/useFolderTitle';
import { useActiveNamespace } from '../more/useActiveNamespace';
import { FolderEditMenu } from './FolderEditMenu';
import { HeaderMenu } from './HeaderMenu';
import { ListHeader } from './ListHeader';
import { SortMenuList } from './SortMenuList';
import {
  LIST_ITEM_TOP_PADDING_BEFORE_OCCLUDE,
  useDashboardHeaderLayout,
  useHeaderSpace,
} from './useDashboardHeaderLayout';

/** The boards of the folder that was chosen. */
export function CorkelListScreen() {
  const { __ } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  const tabBarHeight = useBottomTabBarHeight();
  const isPhone = useFormFactor() === 'mobile';
  const { activeFolder } = useDashboardNavigationState();
  const { activeGlobalFolderName } = useGlobalFolder();
  const { activeNamespaceName } = useActiveNamespace();
  const titleOf = useFolderTitle();
  const { walls, isFetchingWalls, listKey } = useDashboardWallsFilters();
  const { isHeaderOccluding, handleScroll } = useDashboardHeaderLayout(listKey);
  const headerSpace = useHeaderSpace();

  // The recent boards are reached without a list of folders.
  const previousRoute =
    activeFolder?.id.value === 'combined_recents'
      ? __('Accounts')
      : (activeGlobalFolderName ?? activeNamespaceName);
  const roomAround = isPhone ? 0 : 16;

  return (
    <>
      <ListHeader
        currentRoute={activeFolder ? titleOf(activeFolder) : ''}
        previousRoute={previousRoute}
        trailingButtons={[
          ...(activeFolder?.id.type === 'custom'
            ? [<FolderEditMenu key="edit" folderId={activeFolder.id.value} />]
            : []),
          ...(walls?.length ? [<SortMenu key="sort" />] : []),
        ]}
        activityIndicatorVisible={isFetchingWalls}
        isHeaderOccluding={isHeaderOccluding}
      />
      {activeFolder && (
        <DashboardWallsContainer
          onScroll={handleScroll}
          progressViewOffset={headerSpace}
          contentContainerStyle={{
            paddingTop: headerSpace + LIST_ITEM_TOP_PADDING_BEFORE_OCCLUDE + roomAround,
            paddingBottom: tabBarHeight + roomAround,
            paddingHorizontal: isPhone ? 8 : 16,
          }}
          scrollIndicatorInsets={{ bottom: tabBarHeight - bottom }}
        />
      )}
    </>
  );
}

function SortMenu() {
  const { __ } = useTranslation();
  const { sortingOrder, setSortingOrder } = useSortingOrder();

  return (
    <HeaderMenu icon="sort-outline" accessibilityLabel={__('Sort menu')}>
      {(closeThen) => (
        <SortMenuList
          sortingOrder={sortingOrder}
          onPressItem={(order) => closeThen(() => setSortingOrder(order))}
        />
      )}
    </HeaderMenu>
  );
}
