import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { type ReactElement, useEffect, useEffectEvent, useRef, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { keyboardDismissProps } from '@/platform/keyboardDismissProps';
import { useIsMotionReduced } from '@/ui/motion/useAnimationDuration';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { secondaryTextClass } from '@/ui/text/secondaryTextClass';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { usePreservedState, usePreservedValue } from '../preservedState';
import { type GridItems, type GridRow, toGridRows, type GridSection, toItemRows } from './gridRows';
import { TabHeader } from './TabHeader';
import { useAutoScrollDetector } from './useAutoScrollDetector';

type TabbedGridProps<Item> = {
  /** A unique prefix for the keys of `usePreservedState`. */
  name: string;
  sections: GridSection<Item>[];
  /** The search results, shown instead of the sections. */
  searchResults?: GridItems<Item>;
  renderCell: (item: Item) => ReactElement;
  onPressTab?: () => void;
  TabHeadersDivider?: ReactElement;
  ListEmptyComponent?: ReactElement;
};

/** A grid of choices in sections. Pressing a tab scrolls to its section, and scrolling selects the tab. */
export function TabbedGrid<Item>({
  name,
  sections,
  searchResults,
  renderCell,
  onPressTab,
  TabHeadersDivider,
  ListEmptyComponent,
}: TabbedGridProps<Item>) {
  const tailwind = useTailwind();
  const insets = useSafeAreaInsets();
  const isMotionReduced = useIsMotionReduced();
  const list = useRef<FlashListRef<GridRow<Item>>>(null);
  const autoScrollDetector = useAutoScrollDetector();
  const [selectedTabIndex, setSelectedTabIndex] = usePreservedState(`${name}.tab`, 0);
  const firstRow = usePreservedValue<number | undefined>(`${name}.firstRow`, undefined);
  const rows = searchResults ? toItemRows(searchResults) : toGridRows(sections);

  // Scroll only after the next render, because the list may still contain the search results until then.
  const [pressedTab, setPressedTab] = useState<{ index: number }>();
  const scrollToTab = useEffectEvent((tab: number) => {
    const index = rows.findIndex(({ section }) => section === tab);
    if (index < 0) return;
    autoScrollDetector.start();
    void list.current?.scrollToIndex({ index, animated: !isMotionReduced });
  });
  useEffect(() => {
    if (pressedTab) scrollToTab(pressedTab.index);
  }, [pressedTab]);

  function handleScroll() {
    const index = list.current?.getFirstVisibleIndex() ?? 0;
    const row = rows[index];
    if (searchResults || !row) return;
    firstRow.set(index);
    if (!autoScrollDetector.isScrolling()) setSelectedTabIndex(row.section);
  }

  return (
    <View className="flex-1">
      <View className="px-2 border-b border-line-dark dark:border-line-light">
        <TabHeader
          sections={sections}
          selectedTabIndex={searchResults ? undefined : selectedTabIndex}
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
        key={searchResults ? 'found' : 'all'}
        data={rows}
        getItemType={({ type }) => type}
        renderItem={({ item: row }) => <Row row={row} renderCell={renderCell} />}
        initialScrollIndex={searchResults ? undefined : firstRow.get()}
        onScroll={handleScroll}
        bounces={false}
        nestedScrollEnabled
        {...keyboardDismissProps}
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
        <AppText
          variant="body-sm"
          accessibilityRole="header"
          className={[secondaryTextClass, 'py-2']}
        >
          {row.title}
        </AppText>
      );
    case 'custom':
      return row.Component;
    case 'items':
      // Use the column as the key so that when the list reuses a row for other items, React also reuses the row's
      // cells.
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
