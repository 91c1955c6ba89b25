import type { ContentPickerContainerProps, ContentPickerSearchProviderId } from './contentPicker';
import type { ContentPickerSearchProvider, SearchResultItem } from './providers/searchProvider';
import type { ContentPickerItem, ContentPickerSection } from './sections/contentPickerSection';

export type ContentPickerDisplayMode =
  | { type: 'picker' }
  | { type: 'searchSuggestions' }
  /** Loading as long as more is under way or can be asked for. */
  | { type: 'searchResults'; isLoading: boolean };

/** What the phone's sheet and the tablet's card both draw. */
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
  /** The one that was submitted. What is being typed stays in the field. */
  searchQuery: string;
  onUpdateSearchQuery: (query: string) => void;
  recentSearchQueries: string[];

  searchResultItems: SearchResultItem[] | null;
  searchError: Error | null;
  isFetchingResults: boolean;
  onPressSearchResultItem: (item: SearchResultItem) => void;
  /** Absent when there is nothing more to find. */
  onSearchResultEndReached?: () => void;
  onRetrySearch: () => void;
};
