import type { FlashListProps } from '@shopify/flash-list';
import type { ScrollViewProps } from 'react-native';
import type { DateSortingType } from '@/api/boards/boardDates';
import type { DashboardWall } from '@/records/DashboardWall';
import type { SearchWall } from '@/records/SearchWall';

/** A board of a folder, or one that a search found. */
export type ListedWall = DashboardWall | SearchWall;

/** The picture of a board in a list, on the colour that is seen until it has come. */
export function wallPicture({ thumbnail, background }: ListedWall) {
  const { url, dominantColorAsRgb } = thumbnail ?? background;
  return {
    source: { uri: url },
    // A row that is used again must not show the picture of its last board until this one has come.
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

/** What the list of a phone and the grid of a tablet have in common. */
export type WallsViewProps = ScrollingProps & {
  data?: readonly ListedWall[];
  /** Shows placeholders, as long as there are no boards. */
  isLoading?: boolean;
  /** The date that is shown of each board. */
  dateSortingType: DateSortingType;
  hideMoreButton?: boolean;
  onPressItem?: (wall: ListedWall) => void;
  onPressMore?: (wall: ListedWall) => void;
};
