import { useMemo } from 'react';
import type { ListRenderItemInfo } from 'react-native';
import { View } from '@/ui';
import type {
  ContentPickerSearchProvider,
  ResultLayout,
  SearchResultItem,
} from '../providers/searchProvider';
import { getColumnCount, type ContentPickerResultRow, resultRows } from './resultRows';

type ResultItems = {
  searchProvider: ContentPickerSearchProvider | null;
  searchResultItems: SearchResultItem[] | null;
  onPressSearchResultItem: (item: SearchResultItem) => void;
  layout: ResultLayout;
};

export function useContentPickerSearchResultItems({
  searchProvider,
  searchResultItems,
  onPressSearchResultItem,
  layout,
}: ResultItems) {
  const numColumns = getColumnCount(searchProvider, layout);
  // Memoized because the list processes all rows again when it receives a new array.
  const data = useMemo(
    () => resultRows(searchResultItems ?? [], numColumns),
    [searchResultItems, numColumns],
  );
  const renderItem = ({ item, index }: ListRenderItemInfo<ContentPickerResultRow>) =>
    item.type === 'filler' ? (
      <View className="flex-1" />
    ) : (
      <>
        {searchProvider?.renderSearchResult({ item: item.result, index }, () =>
          onPressSearchResultItem(item.result),
        )}
      </>
    );
  return { numColumns, data, keyExtractor, renderItem };
}

const keyExtractor = (row: ContentPickerResultRow) =>
  row.type === 'filler' ? row.id : row.result.url;
