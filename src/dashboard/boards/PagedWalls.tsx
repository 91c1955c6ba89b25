import { useFormFactor } from '@/core/layout/useLayout';
import { type Pages, usePaging } from '@/ui/lists/usePaging';
import { DashboardWallsGrid } from './DashboardWallsGrid';
import { DashboardWallsList } from './DashboardWallsList';
import { ListEnd } from './ListMessages';
import type { WallsViewProps } from './listedWall';
import type { MoreMenuProps } from './WallCard';

type PagedWallsProps = WallsViewProps & {
  pages: Pages;
  /** Both for the cards of a tablet. */
  itemMinWidth?: number;
  moreMenuProps?: MoreMenuProps;
};

/** Six rows of six. */
const cardsOfTablet = 36;

/** One list of boards, which goes on as somebody scrolls. */
export function PagedWalls({
  pages,
  isLoading,
  itemMinWidth,
  moreMenuProps,
  onScroll,
  ...listProps
}: PagedWallsProps) {
  const isPhone = useFormFactor() === 'mobile';
  const paging = usePaging(pages, isPhone ? undefined : cardsOfTablet);

  const viewProps: WallsViewProps = {
    onEndReachedThreshold: 0.9,
    ...listProps,
    onEndReached: paging.onEndReached,
    onScroll(event) {
      onScroll?.(event);
      paging.onScroll();
    },
    isLoading: isLoading || paging.isMoreComing,
    ListFooterComponent: listProps.data?.length ? (
      <ListEnd
        isLoadingMore={paging.isMoreComing}
        isMoreMissing={paging.isMoreMissing}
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
