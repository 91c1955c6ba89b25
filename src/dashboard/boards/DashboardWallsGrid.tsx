import { FlashList } from '@shopify/flash-list';
import { useMemo, useState } from 'react';
import { type LayoutChangeEvent, type StyleProp, View, type ViewStyle } from 'react-native';
import { getWallDate } from '@/api/boards/boardDates';
import { lazyView } from '@/ui/lazyView';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { useLoadAhead } from '@/ui/useLoadAhead';
import { gridColumns, gridGap, horizontalPadding } from './gridLayout';
import type { ListedWall, WallsViewProps } from './listedWall';
import { CardMenuList, type MoreMenuProps, WallCard } from './WallCard';

// Most starts have boards to show at once.
const WallCardsSkeleton = lazyView(() => import('./WallCardsSkeleton'), 'WallCardsSkeleton');

type DashboardWallsGridProps = WallsViewProps & {
  itemMinWidth?: number;
  moreMenuProps?: MoreMenuProps;
  /** Of each row of cards. */
  columnWrapperStyle?: StyleProp<ViewStyle>;
};

/** Boards as cards in as many columns as there is room for, for tablets. */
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
  useLoadAhead(CardMenuList);
  const [size, setSize] = useState<{ width: number; height: number }>();

  // A screen beneath another one is laid out without any width, and must not lose its place.
  function measure({ nativeEvent: { layout } }: LayoutChangeEvent) {
    if (layout.width > 0) setSize({ width: layout.width, height: layout.height });
  }
  const padding = [style, contentContainerStyle, columnWrapperStyle]
    .map(horizontalPadding)
    .reduce((sum, next) => sum + next);
  const { columnCount, itemWidth } = gridColumns((size?.width ?? 0) - padding, itemMinWidth);

  const rows = useMemo(() => rowsOf(data ?? [], columnCount), [data, columnCount]);
  const rowStyle = [tailwind('flex-row-natural'), { gap: gridGap }, columnWrapperStyle];
  const showsSkeleton = isLoading && rows.length === 0;

  const renderRow = ({ item: row }: { item: readonly ListedWall[] }) => (
    <View style={rowStyle}>
      {row.map((wall, column) => (
        <WallCard
          // The row is used again for other boards, and its cards with it.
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

  const skeleton = (
    <WallCardsSkeleton
      rowCount={Math.ceil((size?.height ?? 0) / (itemWidth / 2 + 87))}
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

const rowsOf = (walls: readonly ListedWall[], columnCount: number) =>
  Array.from({ length: Math.ceil(walls.length / columnCount) }, (_, row) =>
    walls.slice(row * columnCount, (row + 1) * columnCount),
  );
