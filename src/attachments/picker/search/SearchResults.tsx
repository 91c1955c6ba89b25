import { useEffect, useEffectEvent, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslation } from '@/i18n/IntlProvider';
import { AppLoadingIndicator, TextButton } from '@/ui';
import type { ContentPickerSearchProvider, ResultLayout } from '../providers/searchProvider';
import type { ContentPickerViewProps } from '../viewProps';
import { AiArtsLoadingIndicator } from './aiArts';
import { besideKeyboard, type ListComponents } from './pickerLists';
import { SearchResultListEmptyContent } from './SearchResultListEmptyContent';
import { useContentPickerSearchResultItems } from './useContentPickerSearchResultItems';

type SearchResultsProps = ContentPickerViewProps & {
  List: ListComponents['List'];
  layout: ResultLayout;
  searchProvider: ContentPickerSearchProvider | null;
  isLoading: boolean;
};

/** More is asked for when so much of the visible height is left below. */
const endThreshold = 0.5;

export function SearchResults({ isLoading, List, ...props }: SearchResultsProps) {
  const { searchError, onSearchResultEndReached, onRetrySearch } = props;
  const { __ } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  const { numColumns, data, keyExtractor, renderItem } = useContentPickerSearchResultItems(props);
  const measuring = useShortList(data.length, onSearchResultEndReached);
  const isEmpty = data.length === 0;

  const Loading =
    props.activeSearchProviderId === 'cantDraw' ? AiArtsLoadingIndicator : MoreIsComing;

  return (
    <List
      {...besideKeyboard}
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
      onEndReachedThreshold={endThreshold}
      onEndReached={onSearchResultEndReached}
      {...measuring}
    />
  );
}

const MoreIsComing = () => (
  <AppLoadingIndicator className="self-center m-4" style={{ width: 56, height: 56 }} />
);

/**
 * A list tells when its end is reached by scrolling, but not always when it has no need to scroll. Gives the handlers
 * by which this one is measured.
 */
function useShortList(rowCount: number, onEndReached?: () => void) {
  const [visibleHeight, setVisibleHeight] = useState(0);
  const [content, setContent] = useState({ height: 0, rowCount: 0 });
  const isMeasured = rowCount > 0 && content.rowCount === rowCount;
  const isShort = isMeasured && content.height < visibleHeight * (1 + endThreshold);
  const goOn = useEffectEvent(() => onEndReached?.());
  useEffect(() => {
    if (isShort) goOn();
  }, [isShort, rowCount]);

  return {
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => setVisibleHeight(nativeEvent.layout.height),
    onContentSizeChange: (_: number, height: number) => setContent({ height, rowCount }),
  };
}
