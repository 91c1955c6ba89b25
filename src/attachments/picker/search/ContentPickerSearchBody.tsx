import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ItemSeparator, View } from '@/ui';
import type { ContentPickerViewProps } from '../viewProps';
import type { ResultLayout } from '../providers/searchProvider';
import { AiArtsSearchEmptyContent } from './aiArts';
import { ContentPickerTabView } from './ContentPickerTabView';
import {
  ContentPickerRecentSearchHeaderView,
  ContentPickerRecentSearchQueryItemView,
} from './recentSearches';
import { keyboardScrollProps, type ListComponents } from './pickerLists';
import { SearchResults } from './SearchResults';

type SearchBodyProps = ContentPickerViewProps &
  ListComponents & {
    layout: ResultLayout;
    /** Called when the user taps a suggested query. */
    onSearchFor: (query: string) => void;
  };

/** The providers' tabs, with the results or suggestions below them. */
export function ContentPickerSearchBody(props: SearchBodyProps) {
  const { searchProviders, activeSearchProviderId, displayMode, onPressItem, Scroller } = props;
  const searchProvider = searchProviders.find(({ id }) => id === activeSearchProviderId) ?? null;
  const AccessoryComponent = searchProvider?.AccessoryComponent;

  return (
    <View className="flex-1">
      {searchProviders.length > 1 && (
        <ContentPickerTabView
          providers={searchProviders}
          selectedTabId={activeSearchProviderId}
          onSelectTab={onPressItem}
        />
      )}
      {AccessoryComponent && <AccessoryComponent />}
      {displayMode.type === 'searchResults' ? (
        <SearchResults
          {...props}
          // Remount the list for each search so that it starts at the top and can change its number of columns.
          key={`${activeSearchProviderId} ${props.searchQuery}`}
          searchProvider={searchProvider}
          isLoading={displayMode.isLoading}
        />
      ) : activeSearchProviderId === 'cantDraw' ? (
        <Scroller {...keyboardScrollProps}>
          <AiArtsSearchEmptyContent onExamplePress={props.onSearchFor} />
        </Scroller>
      ) : (
        <RecentSearches {...props} />
      )}
    </View>
  );
}

function RecentSearches({ recentSearchQueries, onSearchFor, List }: SearchBodyProps) {
  const { bottom } = useSafeAreaInsets();
  if (recentSearchQueries.length === 0) return null;
  return (
    <List
      {...keyboardScrollProps}
      data={recentSearchQueries}
      // Include the index, because the same text can appear twice: as `searchSuggestion` and as a recent query.
      keyExtractor={(query, index) => `${index} ${query}`}
      renderItem={({ item }) => (
        <ContentPickerRecentSearchQueryItemView query={item} onPress={() => onSearchFor(item)} />
      )}
      ItemSeparatorComponent={ItemSeparator}
      ListHeaderComponent={ContentPickerRecentSearchHeaderView}
      contentContainerStyle={{ paddingBottom: bottom }}
    />
  );
}
