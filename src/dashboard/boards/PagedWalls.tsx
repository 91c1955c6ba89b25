import { useFormFactor } from '@/core/layout/useLayout';
import { type PagingState, usePaging } from '@/ui/lists/usePaging';
import { DashboardWallsGrid } from './DashboardWallsGrid';
import { DashboardWallsList } from './DashboardWallsList';
import { ListFooter } from './ListMessages';
import type { WallsViewProps } from './listedWall';
import type { MoreMenuProps } from './WallCard';

type PagedWallsProps = WallsViewProps & {
  pages: PagingState;
  /** The minimum width of a card. Only tablets show boards as cards. */
  itemMinWidth?: number;
  /** The menu that opens from a card. On phones, `DashboardWallsContainer` renders the menu instead. */
  moreMenuProps?: MoreMenuProps;
};

/** Enough cards to fill the screen of a large tablet: six rows of six. */
const cardsPerScreen = 36;

/** Loads more boards as the user scrolls. Shows them in a list on phones, and in a grid on tablets. */
export function PagedWalls({
  pages,
  isLoading,
  itemMinWidth,
  moreMenuProps,
  onScroll,
  ...listProps
}: PagedWallsProps) {
  const isPhone = useFormFactor() === 'mobile';
  const paging = usePaging(pages, isPhone ? undefined : cardsPerScreen);

  const viewProps: WallsViewProps = {
    onEndReachedThreshold: 0.9,
    ...listProps,
    onEndReached: paging.onEndReached,
    onScroll(event) {
      onScroll?.(event);
      paging.onScroll();
    },
    isLoading: isLoading || paging.isLoadingMore,
    ListFooterComponent: listProps.data?.length ? (
      <ListFooter
        isLoadingMore={paging.isLoadingMore}
        isMoreMissing={paging.canRetry}
        onPressRetry={pages.fetchMore}
      />
    ) : undefined,
  };
  return isPhone ? (
    <DashboardWallsList {...viewProps} />
  ) : (
    <DashboardWallsGrid {...viewProps} itemMinWidth={itemMinWidth} moreMenuProps={moreMenuProps} />
  );
}
