import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { type ReactElement, useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { dismissedByPull } from '@/platform/dismissedByPull';
import { useIsMotionReduced } from '@/ui/motion/useAnimationDuration';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { secondaryText } from '@/ui/text/secondaryText';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { useKeptState, useKeptValue } from '../keptState';
import { type GridItems, type GridRow, gridRows, type GridSection, itemRows } from './gridRows';
import { TabHeader } from './TabHeader';
import { useWayToTab } from './useWayToTab';

type TabbedGridProps<Item> = {
  /** Tells apart what is kept for one grid and for another. */
  name: string;
  sections: GridSection<Item>[];
  /** Shown in place of the sections. */
  found?: GridItems<Item>;
  renderCell: (item: Item) => ReactElement;
  onPressTab?: () => void;
  TabHeadersDivider?: ReactElement;
  ListEmptyComponent?: ReactElement;
};

/** Many things to choose from, by section: a press on a tab scrolls to its section, and scrolling selects the tab. */
export function TabbedGrid<Item>({
  name,
  sections,
  found,
  renderCell,
  onPressTab,
  TabHeadersDivider,
  ListEmptyComponent,
}: TabbedGridProps<Item>) {
  const tailwind = useTailwind();
  const insets = useSafeAreaInsets();
  const isMotionReduced = useIsMotionReduced();
  const list = useRef<FlashListRef<GridRow<Item>>>(null);
  const way = useWayToTab();
  const [selectedTabIndex, setSelectedTabIndex] = useKeptState(`${name}.tab`, 0);
  const firstRow = useKeptValue<number>(`${name}.firstRow`);
  const rows = useMemo(() => (found ? itemRows(found) : gridRows(sections)), [found, sections]);

  // After the next drawing: until then the list may still hold what was found.
  const [pressedTab, setPressedTab] = useState<{ index: number }>();
  const scrollToTab = useEffectEvent((tab: number) => {
    const index = rows.findIndex(({ section }) => section === tab);
    if (index < 0) return;
    way.start();
    void list.current?.scrollToIndex({ index, animated: !isMotionReduced });
  });
  useEffect(() => {
    if (pressedTab) scrollToTab(pressedTab.index);
  }, [pressedTab]);

  function followList() {
    const index = list.current?.getFirstVisibleIndex() ?? 0;
    const row = rows[index];
    if (found || !row) return;
    firstRow.set(index);
    if (!way.isPassed()) setSelectedTabIndex(row.section);
  }

  return (
    <View className="flex-1">
      <View className="px-2 border-b border-line-dark dark:border-line-light">
        <TabHeader
          sections={sections}
          selectedTabIndex={found ? undefined : selectedTabIndex}
          onSelectTab={(index) => {
            onPressTab?.();
            setSelectedTabIndex(index);
            setPressedTab({ index });
          }}
          TabHeadersDivider={TabHeadersDivider}
        />
      </View>
      <FlashList
        ref={list}
        key={found ? 'found' : 'all'}
        data={rows}
        getItemType={({ type }) => type}
        renderItem={({ item: row }) => <Row row={row} renderCell={renderCell} />}
        initialScrollIndex={found ? undefined : firstRow.get()}
        onScroll={followList}
        bounces={false}
        nestedScrollEnabled
        {...dismissedByPull}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[
          tailwind('px-4 pt-2'),
          { paddingBottom: Math.max(insets.bottom, 16) },
        ]}
        ListEmptyComponent={ListEmptyComponent}
      />
    </View>
  );
}

type RowProps<Item> = { row: GridRow<Item>; renderCell: (item: Item) => ReactElement };

function Row<Item>({ row, renderCell }: RowProps<Item>) {
  switch (row.type) {
    case 'title':
      return (
        <AppText variant="body-sm" accessibilityRole="header" className={[secondaryText, 'py-2']}>
          {row.title}
        </AppText>
      );
    case 'custom':
      return row.Component;
    case 'items':
      // The list uses a row again for other things, and its cells with it.
      return (
        <View className="flex-row-natural gap-x-2 pb-2">
          {Array.from({ length: row.numColumns }, (_, column) => {
            const item = row.items[column];
            return (
              <View key={column} className="flex-1">
                {item && renderCell(item)}
              </View>
            );
          })}
        </View>
      );
  }
}
