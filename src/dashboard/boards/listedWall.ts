import type { FlashListProps } from '@shopify/flash-list';
import type { ScrollViewProps } from 'react-native';
import type { DateSortingType } from '@/api/boards/boardDates';
import type { DashboardWall } from '@/records/DashboardWall';
import type { SearchWall } from '@/records/SearchWall';

export type ListedWall = DashboardWall | SearchWall;

/** Returns the props for a board's picture. The background colour is visible until the picture has loaded. */
export function getWallPicture({ thumbnail, background }: ListedWall) {
  const { url, dominantColorAsRgb } = thumbnail ?? background;
  return {
    source: { uri: url },
    // Without this key, a recycled row would show the previous board's picture until the new one has loaded.
    recyclingKey: url,
    style: { backgroundColor: dominantColorAsRgb },
  };
}

type ScrollingProps = Omit<ScrollViewProps, 'children' | 'maintainVisibleContentPosition'> &
  Pick<
    FlashListProps<unknown>,
    | 'ListHeaderComponent'
    | 'ListHeaderComponentStyle'
    | 'ListFooterComponent'
    | 'ListEmptyComponent'
    | 'onEndReached'
    | 'onEndReachedThreshold'
    | 'onRefresh'
    | 'refreshing'
    | 'progressViewOffset'
  >;

/** The props that the list on phones and the grid on tablets have in common. */
export type WallsViewProps = ScrollingProps & {
  data?: readonly ListedWall[];
  /** Whether to show placeholders if there are no boards yet. */
  isLoading?: boolean;
  /** Which of the boards' dates to show. */
  dateSortingType: DateSortingType;
  hideMoreButton?: boolean;
  onPressItem?: (wall: ListedWall) => void;
  onPressMore?: (wall: ListedWall) => void;
};
