import { useWindowDimensions } from 'react-native';
import type { DashboardFolderId } from '@/api/accounts/dashboardNavigationState';
import { useDashboardNavigationState } from '@/api/accounts/useDashboardNavigationState';
import { getDateSortingTypeByFolder } from '@/api/boards/boardDates';
import { useDefaultFolders } from '@/api/folders/useDefaultFolders';
import { BREAK_POINT_BIG_SCREEN } from '@/core/layout/dashboardLayout';
import { useFormFactor } from '@/core/layout/useLayout';
import { useOnReturn } from '@/core/navigation/useOnReturn';
import { useTranslation } from '@/i18n/IntlProvider';
import { lazyView } from '@/ui/lazyView';
import { usePreload } from '@/ui/usePreload';
import { ListMessage } from './ListMessages';
import type { ListedWall, WallsViewProps } from './listedWall';
import { PagedWalls } from './PagedWalls';
import { useEmptyMessage } from './useEmptyMessage';
import { useListedWalls } from './useListedWalls';
import { useOpenWall } from './useOpenWall';
import { useWallMenu } from './useWallMenu';

// Loaded after the dashboard, because no menu is open when the app starts.
const CorkelMoreMenu = lazyView(() => import('../actions/CorkelMoreMenu'), 'CorkelMoreMenu');
const WallDialogs = lazyView(() => import('./WallDialogs'), 'WallDialogs');

type DashboardWallsContainerProps = Omit<
  WallsViewProps,
  'data' | 'isLoading' | 'dateSortingType' | 'onPressItem' | 'onPressMore'
> & {
  /** Lists the boards that match this search, instead of a folder's boards. */
  searchQuery?: string;
  /** Lists the boards of this folder, instead of the open one. */
  wallsFilterParams?: { folderId?: DashboardFolderId };
  /** Awaited before the board opens. */
  onPressItem?: (wall: ListedWall) => unknown;
  /** Only used on tablets. */
  itemMinWidth?: number;
};

export function DashboardWallsContainer({
  searchQuery = '',
  wallsFilterParams,
  onPressItem,
  ...listProps
}: DashboardWallsContainerProps) {
  const { __ } = useTranslation();
  const isPhone = useFormFactor() === 'mobile';
  const isBigScreen = useWindowDimensions().width >= BREAK_POINT_BIG_SCREEN;
  const { activeFolder, activeGlobalFolder } = useDashboardNavigationState();
  const { initialFolderId } = useDefaultFolders();
  const folderId = activeFolder?.id ?? (isBigScreen ? initialFolderId : undefined);

  const dateSortingType = searchQuery
    ? 'updatedAt'
    : getDateSortingTypeByFolder(activeGlobalFolder);

  const { listKey, walls, isLoading, pages, refresh } = useListedWalls(
    searchQuery,
    wallsFilterParams,
  );
  useOnReturn(refresh);
  const openWall = useOpenWall(onPressItem);
  const { moreMenuProps, openMenu, ...windows } = useWallMenu(folderId);
  const emptyMessage = useEmptyMessage(
    searchQuery ? undefined : (wallsFilterParams?.folderId ?? folderId),
  );
  // If a page failed to load, don't claim that the list is empty: that page may contain boards.
  const hasFailed = !walls || (pages.hasMore && pages.hasFailed);
  usePreload(CorkelMoreMenu);
  usePreload(WallDialogs);

  return (
    <>
      <PagedWalls
        // Remount for every new list so that the list starts at the top.
        key={listKey}
        onRefresh={refresh}
        refreshing={false}
        progressViewOffset={100}
        ListEmptyComponent={
          hasFailed ? (
            <ListMessage
              title={__('Something went wrong.')}
              subtitle={__('Please check your internet connection and try again')}
              onPressRetry={refresh}
            />
          ) : (
            <ListMessage {...emptyMessage} />
          )
        }
        {...listProps}
        data={walls}
        isLoading={isLoading}
        pages={pages}
        dateSortingType={dateSortingType}
        moreMenuProps={moreMenuProps}
        onPressItem={openWall}
        onPressMore={openMenu}
      />
      {isPhone && moreMenuProps && <CorkelMoreMenu {...moreMenuProps} />}
      {moreMenuProps && (
        <WallDialogs {...windows} corkel={moreMenuProps.corkel} dateSortingType={dateSortingType} />
      )}
    </>
  );
}
