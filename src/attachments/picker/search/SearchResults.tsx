import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslation } from '@/i18n/IntlProvider';
import { AppLoadingIndicator, TextButton } from '@/ui';
import { usePaging } from '@/ui/lists/usePaging';
import type { ContentPickerSearchProvider, ResultLayout } from '../providers/searchProvider';
import type { ContentPickerViewProps } from '../viewProps';
import { AiArtsLoadingIndicator } from './aiArts';
import { keyboardScrollProps, type ListComponents } from './pickerLists';
import { SearchResultListEmptyContent } from './SearchResultListEmptyContent';
import { useContentPickerSearchResultItems } from './useContentPickerSearchResultItems';

type SearchResultsProps = ContentPickerViewProps & {
  List: ListComponents['List'];
  layout: ResultLayout;
  searchProvider: ContentPickerSearchProvider | null;
  isLoading: boolean;
};

export function SearchResults({ isLoading, List, ...props }: SearchResultsProps) {
  const { searchError, isFetchingResults, onSearchResultEndReached, onRetrySearch } = props;
  const { __ } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  const { numColumns, data, keyExtractor, renderItem } = useContentPickerSearchResultItems(props);
  const { onEndReached, onScroll } = usePaging({
    rowCount: data.length / numColumns,
    hasMore: onSearchResultEndReached !== undefined,
    isFetching: isFetchingResults,
    hasFailed: searchError !== null,
    fetchMore: onRetrySearch,
  });
  const isEmpty = data.length === 0;

  const Loading =
    props.activeSearchProviderId === 'cantDraw' ? AiArtsLoadingIndicator : SearchLoadingIndicator;

  return (
    <List
      {...keyboardScrollProps}
      data={data}
      keyExtractor={keyExtractor}
      renderItem={renderItem}
      numColumns={numColumns}
      columnWrapperStyle={numColumns > 1 ? { gap: 16, marginTop: 16 } : undefined}
      contentContainerStyle={{
        paddingBottom: Math.max(16, bottom),
        ...(isLoading || !isEmpty ? { paddingTop: 8, paddingHorizontal: 16 } : { flexGrow: 1 }),
      }}
      ListFooterComponent={
        <>
          {isLoading && <Loading />}
          {!isLoading && !isEmpty && searchError && (
            <TextButton
              title={__('Try again')}
              scale="sm"
              className="self-center m-4"
              onPress={onRetrySearch}
            />
          )}
        </>
      }
      ListEmptyComponent={
        <SearchResultListEmptyContent
          contentType={isLoading ? 'none' : searchError ? 'error' : 'empty'}
          onTryAgain={onRetrySearch}
        />
      }
      onEndReachedThreshold={0.5}
      onEndReached={onEndReached}
      onScroll={onScroll}
    />
  );
}

const SearchLoadingIndicator = () => (
  <AppLoadingIndicator className="self-center m-4" style={{ width: 56, height: 56 }} />
);
