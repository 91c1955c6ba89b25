import type { ContentPickerContainerProps, ContentPickerSearchProviderId } from './contentPicker';
import type { ContentPickerSearchProvider, SearchResultItem } from './providers/searchProvider';
import type { ContentPickerItem, ContentPickerSection } from './sections/contentPickerSection';

export type ContentPickerDisplayMode =
  | { type: 'picker' }
  | { type: 'searchSuggestions' }
  /** `isLoading` is true until the last page has loaded or a request has failed. */
  | { type: 'searchResults'; isLoading: boolean };

/** The props that the phone's and the tablet's picker have in common. */
export type ContentPickerViewProps = Pick<
  ContentPickerContainerProps,
  'visible' | 'onRequestClose' | 'onDismiss'
> & {
  mode: NonNullable<ContentPickerContainerProps['mode']>;
  displayMode: ContentPickerDisplayMode;
  sections: ContentPickerSection[];
  onPressItem: (id: ContentPickerItem['id']) => void;

  searchProviders: ContentPickerSearchProvider[];
  activeSearchProviderId: ContentPickerSearchProviderId | null;
  isSearchModeActive: boolean;
  setIsSearchModeActive: (isActive: boolean) => void;
  /** The submitted query, not the text being typed. */
  searchQuery: string;
  onUpdateSearchQuery: (query: string) => void;
  recentSearchQueries: string[];

  searchResultItems: SearchResultItem[] | null;
  searchError: Error | null;
  isFetchingResults: boolean;
  onPressSearchResultItem: (item: SearchResultItem) => void;
  /** Undefined if there are no more results. */
  onSearchResultEndReached?: () => void;
  onRetrySearch: () => void;
};
