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
import { besideKeyboard, type ListComponents } from './pickerLists';
import { SearchResults } from './SearchResults';

type SearchBodyProps = ContentPickerViewProps &
  ListComponents & {
    layout: ResultLayout;
    /** Takes a query that was chosen, not typed. */
    onSearchFor: (query: string) => void;
  };

/** Where to search, and below it what was found or could be asked for. */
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
          // Other results begin at their top, perhaps in another number of columns.
          key={`${activeSearchProviderId} ${props.searchQuery}`}
          searchProvider={searchProvider}
          isLoading={displayMode.isLoading}
        />
      ) : activeSearchProviderId === 'cantDraw' ? (
        <Scroller {...besideKeyboard}>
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
      {...besideKeyboard}
      data={recentSearchQueries}
      // The suggestion of the caller may be one of the recent queries, too.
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
