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
  useHeaderInset,
} from './useDashboardHeaderLayout';

export function CorkelListScreen() {
  const { __ } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  const tabBarHeight = useBottomTabBarHeight();
  const isPhone = useFormFactor() === 'mobile';
  const { activeFolder } = useDashboardNavigationState();
  const { activeGlobalFolderName } = useGlobalFolder();
  const { activeNamespaceName } = useActiveNamespace();
  const getFolderTitle = useFolderTitle();
  const { walls, isFetchingWalls, listKey } = useDashboardWallsFilters();
  const { isHeaderOccluding, handleScroll } = useDashboardHeaderLayout(listKey);
  const headerSpace = useHeaderInset();

  // The back button shows the name of the previous screen. For Recents, this is the list of accounts, because Recents
  // has no folders. A library that the user can no longer access has no name, so use the same label for it. Without a
  // label, there would be no back button.
  const previousRoute =
    activeFolder?.id.value === 'combined_recents'
      ? __('Accounts')
      : (activeGlobalFolderName ?? activeNamespaceName) || __('Accounts');
  const padding = isPhone ? 0 : 16;

  return (
    <>
      <ListHeader
        currentRoute={activeFolder ? getFolderTitle(activeFolder) : ''}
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
            paddingTop: headerSpace + LIST_ITEM_TOP_PADDING_BEFORE_OCCLUDE + padding,
            paddingBottom: tabBarHeight + padding,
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
