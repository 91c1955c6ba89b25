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
import { useLoadAhead } from '@/ui/useLoadAhead';
import { ListMessage } from './ListMessages';
import type { ListedWall, WallsViewProps } from './listedWall';
import { PagedWalls } from './PagedWalls';
import { useEmptyMessage } from './useEmptyMessage';
import { useListedWalls } from './useListedWalls';
import { useOpenWall } from './useOpenWall';
import { useWallMenu } from './useWallMenu';

// The dashboard is the app's first screen, and nobody has opened a menu there yet.
const CorkelMoreMenu = lazyView(() => import('../actions/CorkelMoreMenu'), 'CorkelMoreMenu');
const WallWindows = lazyView(() => import('./WallWindows'), 'WallWindows');

type DashboardWallsContainerProps = Omit<
  WallsViewProps,
  'data' | 'isLoading' | 'dateSortingType' | 'onPressItem' | 'onPressMore'
> & {
  /** Lists what a search finds, not a folder. */
  searchQuery?: string;
  /** Lists another folder than the open one. */
  wallsFilterParams?: { folderId?: DashboardFolderId };
  /** Runs before a board opens, which waits for it. */
  onPressItem?: (wall: ListedWall) => unknown;
  /** The least width of a card, on a tablet. */
  itemMinWidth?: number;
};

/** The boards of the dashboard, with all that can be done to them. The other props go to the list. */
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
  // A page that did not come may hold some, also where the others hold none.
  const areBoardsMissing = !walls || (pages.hasMore && pages.hasFailed);
  useLoadAhead(CorkelMoreMenu);
  useLoadAhead(WallWindows);

  return (
    <>
      <PagedWalls
        // Each list begins at its top.
        key={listKey}
        onRefresh={refresh}
        refreshing={false}
        progressViewOffset={100}
        ListEmptyComponent={
          areBoardsMissing ? (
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
        <WallWindows {...windows} corkel={moreMenuProps.corkel} dateSortingType={dateSortingType} />
      )}
    </>
  );
}
