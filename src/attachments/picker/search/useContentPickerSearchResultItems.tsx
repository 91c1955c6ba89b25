import { useMemo } from 'react';
import type { ListRenderItemInfo } from 'react-native';
import { View } from '@/ui';
import type {
  ContentPickerSearchProvider,
  ResultLayout,
  SearchResultItem,
} from '../providers/searchProvider';
import { columnsOf, type ContentPickerResultRow, resultRows } from './resultRows';

type ResultItems = {
  searchProvider: ContentPickerSearchProvider | null;
  searchResultItems: SearchResultItem[] | null;
  onPressSearchResultItem: (item: SearchResultItem) => void;
  layout: ResultLayout;
};

/** The part of a list that depends on where was searched. */
export function useContentPickerSearchResultItems({
  searchProvider,
  searchResultItems,
  onPressSearchResultItem,
  layout,
}: ResultItems) {
  const numColumns = columnsOf(searchProvider, layout);
  // A list looks at all of its rows again when it is given another array.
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
