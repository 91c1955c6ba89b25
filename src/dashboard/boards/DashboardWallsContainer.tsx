import type { DashboardFolderId } from '@/api/accounts/dashboardNavigationState';
import { useDashboardNavigationState } from '@/api/accounts/useDashboardNavigationState';
import { getDateSortingTypeByFolder } from '@/api/boards/boardDates';
import { useDefaultFolders } from '@/api/folders/useDefaultFolders';
import { useFormFactor } from '@/core/layout/useLayout';
import { useOnReturn } from '@/core/navigation/useOnReturn';
import { useTranslation } from '@/i18n/IntlProvider';
import { lazyView } from '@/ui/lazyView';
import { usePreload } from '@/ui/usePreload';
import { useIsBigScreen } from '../useIsBigScreen';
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
  /** If set, the boards that match this search are listed instead of a folder's boards. */
  searchQuery?: string;
  /** The folder whose boards are listed. Defaults to the open folder. */
  wallsFilterParams?: { folderId?: DashboardFolderId };
  /**
   * Called before a board opens. If this returns a promise, the board opens only when it has resolved, for example
   * after a dialog has closed.
   */
  onPressItem?: (wall: ListedWall) => unknown;
  /** The minimum width of a card. Only tablets show boards as cards. */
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
  const isBigScreen = useIsBigScreen();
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
  // If some boards failed to load, the list may only seem to be empty, so show an error instead.
  const hasFailed = !walls || (pages.hasMore && pages.hasFailed);
  usePreload(CorkelMoreMenu);
  usePreload(WallDialogs);

  return (
    <>
      <PagedWalls
        // Remount when the user switches to another list so that it starts at the top.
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
