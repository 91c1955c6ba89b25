import { FlashList } from '@shopify/flash-list';
import { useState } from 'react';
import { type LayoutChangeEvent, type StyleProp, View, type ViewStyle } from 'react-native';
import { getWallDate } from '@/api/boards/boardDates';
import { lazyView } from '@/ui/lazyView';
import { splitIntoRows } from '@/ui/lists/splitIntoRows';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { usePreload } from '@/ui/usePreload';
import { getGridColumns, gridGap, horizontalPadding } from './gridLayout';
import type { ListedWall, WallsViewProps } from './listedWall';
import { CardMenuList, type MoreMenuProps, WallCard } from './WallCard';

// Loaded only if necessary, because the dashboard can usually show cached boards when the app starts.
const WallCardsSkeleton = lazyView(() => import('./WallCardsSkeleton'), 'WallCardsSkeleton');

type DashboardWallsGridProps = WallsViewProps & {
  itemMinWidth?: number;
  moreMenuProps?: MoreMenuProps;
  /** The style of each row of cards. */
  columnWrapperStyle?: StyleProp<ViewStyle>;
};

/** Shows boards as cards, in as many columns as fit. Used on tablets. */
export function DashboardWallsGrid({
  data,
  isLoading = false,
  dateSortingType,
  hideMoreButton = false,
  moreMenuProps,
  itemMinWidth = 190,
  onPressItem,
  onPressMore,
  ListEmptyComponent,
  columnWrapperStyle,
  contentContainerStyle,
  style,
  ...listProps
}: DashboardWallsGridProps) {
  const tailwind = useTailwind();
  usePreload(CardMenuList);
  const [size, setSize] = useState<{ width: number; height: number }>();

  // This screen's width is 0 while another screen covers it. Ignore that, or the list would lose its scroll position.
  function measure({ nativeEvent: { layout } }: LayoutChangeEvent) {
    if (layout.width > 0) setSize({ width: layout.width, height: layout.height });
  }
  const padding = [style, contentContainerStyle, columnWrapperStyle]
    .map(horizontalPadding)
    .reduce((sum, next) => sum + next);
  const { columnCount, itemWidth } = getGridColumns((size?.width ?? 0) - padding, itemMinWidth);

  const rows = splitIntoRows(data ?? [], columnCount);
  const rowStyle = [tailwind('flex-row-natural'), { gap: gridGap }, columnWrapperStyle];
  const showsSkeleton = isLoading && rows.length === 0;

  const renderRow = ({ item: row }: { item: readonly ListedWall[] }) => (
    <View style={rowStyle}>
      {row.map((wall, column) => (
        <WallCard
          // Use the column as the key so that React reuses the cards when the list recycles their row for other
          // boards.
          key={column}
          wall={wall}
          date={getWallDate(wall, dateSortingType)}
          width={itemWidth}
          moreMenuProps={moreMenuProps?.corkel.id === wall.id ? moreMenuProps : undefined}
          onPress={onPressItem}
          onPressMore={hideMoreButton ? undefined : onPressMore}
        />
      ))}
    </View>
  );

  // An estimate for a title of two lines: the picture, and about 87 points for the text and the gaps.
  const cardHeight = itemWidth / 2 + 87;
  const skeleton = (
    <WallCardsSkeleton
      rowCount={Math.ceil((size?.height ?? 0) / cardHeight)}
      columnCount={columnCount}
      itemWidth={itemWidth}
      rowStyle={rowStyle}
    />
  );

  return (
    <View style={[{ flex: 1 }, style]} onLayout={measure}>
      {size && (
        <FlashList
          keyboardShouldPersistTaps="handled"
          {...listProps}
          key={columnCount}
          data={rows}
          renderItem={renderRow}
          keyExtractor={([wall]) => `${wall!.id}`}
          ItemSeparatorComponent={RowGap}
          scrollEnabled={!showsSkeleton}
          contentContainerStyle={[{ flexGrow: 1 }, contentContainerStyle]}
          ListEmptyComponent={showsSkeleton ? skeleton : ListEmptyComponent}
        />
      )}
    </View>
  );
}

const RowGap = () => <View style={{ height: gridGap }} />;
