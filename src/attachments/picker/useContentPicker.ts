import { useEffect, useRef } from 'react';
import { useResettingState } from '@/ui/useResettingState';
import type {
  ContentPickerContainerProps,
  ContentPickerItemId,
  ContentPickerSearchProviderId,
} from './contentPicker';
import type { SearchResultItem } from './providers/searchProvider';
import {
  getVisibleProviders,
  useContentPickerSearchProviders,
} from './providers/useContentPickerSearchProviders';
import { usePersistedContentPickerSearchInfo } from './searchHistory';
import { type ClipboardData, loadClipboardData } from './sections/clipboardContent';
import { useContentPickerSections } from './sections/useContentPickerSections';
import { useContentPickerSearch } from './useContentPickerSearch';
import type { ContentPickerDisplayMode, ContentPickerViewProps } from './viewProps';

const logPrefix = '[ContentPickerContainer]';

type ContentPicker = Omit<ContentPickerViewProps, 'visible' | 'onRequestClose' | 'mode'>;

export function useContentPicker({
  visible,
  mode,
  onPressContentItem,
  onRequestUploadFile,
  onSelectUrl,
  searchProviderIdsToInclude,
  searchSuggestion,
}: ContentPickerContainerProps): ContentPicker {
  const allProviders = useContentPickerSearchProviders();
  const { recentQueries, recentSearchProviderId, addRecentQuery, setRecentSearchProviderId } =
    usePersistedContentPickerSearchInfo();

  const initialProviders = getVisibleProviders(allProviders, null, searchProviderIdsToInclude);
  const [searchQuery, setSearchQuery] = useResettingState(visible, () => '');
  /** Null unless the user is searching. */
  const [activeSearchProviderId, setActiveSearchProviderId] =
    useResettingState<ContentPickerSearchProviderId | null>(visible, () =>
      visible && mode === 'search-only' ? (initialProviders[0]?.id ?? null) : null,
    );

  useEffect(() => {
    // Ignore errors: if the provider isn't saved, the next search just starts with another one.
    if (activeSearchProviderId) setRecentSearchProviderId(activeSearchProviderId).catch(() => {});
  }, [activeSearchProviderId, setRecentSearchProviderId]);

  const searchProviders = getVisibleProviders(
    allProviders,
    activeSearchProviderId,
    searchProviderIdsToInclude,
  );
  const activeProvider = searchProviders.find(({ id }) => id === activeSearchProviderId);
  const { isLoading, ...search } = useContentPickerSearch(activeProvider, searchQuery);

  function startSearching() {
    const recentProvider = initialProviders.find(({ id }) => id === recentSearchProviderId);
    setActiveSearchProviderId(
      (active) => active ?? (recentProvider ?? initialProviders[0])?.id ?? null,
    );
  }

  const readingClipboard = useRef<Promise<ClipboardData>>(undefined);
  // If the picker closes while the clipboard is being read, ignore the clipboard's content.
  useEffect(() => () => void (readingClipboard.current = undefined), [visible]);

  async function pressClipboard() {
    if (readingClipboard.current) return;
    const reading = loadClipboardData();
    readingClipboard.current = reading;
    try {
      const data = await reading;
      if (readingClipboard.current !== reading) return;
      if (data.type === 'image') onRequestUploadFile(data.file);
      if (data.type === 'url') onSelectUrl(data.url);
      if (data.type === 'string') {
        setSearchQuery(data.string);
        startSearching();
      }
      onPressContentItem('clipboard');
    } catch (error) {
      console.warn(`${logPrefix} Error reading the clipboard:`, error);
    }
    if (readingClipboard.current === reading) readingClipboard.current = undefined;
  }

  return {
    displayMode: displayModeOf(activeProvider !== undefined, searchQuery, isLoading),
    sections: useContentPickerSections(getVisibleProviders(allProviders, null), visible),
    onPressItem(id) {
      const provider = allProviders.find((one) => one.id === id);
      if (provider) setActiveSearchProviderId(provider.id);
      else if (id === 'clipboard') void pressClipboard();
      else onPressContentItem(id as ContentPickerItemId);
    },

    searchProviders,
    activeSearchProviderId,
    isSearchModeActive: activeSearchProviderId !== null,
    setIsSearchModeActive(isActive) {
      if (isActive) return startSearching();
      // Don't set null again. React may apply such an update late, after the picker has reopened with a new search.
      if (activeSearchProviderId) setActiveSearchProviderId(null);
      setSearchQuery('');
    },
    searchQuery,
    onUpdateSearchQuery(query) {
      // The search only starts automatically for a new query, so retry if the user submits the same one after an error.
      if (query === searchQuery && search.searchError) search.onRetrySearch();
      setSearchQuery(query);
      // Ignore errors: the search works even if the history can't be saved.
      if (query) addRecentQuery(query).catch(() => {});
    },
    recentSearchQueries: searchSuggestion ? [searchSuggestion, ...recentQueries] : recentQueries,

    ...search,
    onPressSearchResultItem(item: SearchResultItem) {
      try {
        onSelectUrl(new URL(item.url));
        setActiveSearchProviderId(null);
      } catch (error) {
        console.error(`${logPrefix} Error parsing URL:`, error);
      }
    },
  };
}

function displayModeOf(
  isSearching: boolean,
  searchQuery: string,
  isLoading: boolean,
): ContentPickerDisplayMode {
  if (!isSearching) return { type: 'picker' };
  return searchQuery ? { type: 'searchResults', isLoading } : { type: 'searchSuggestions' };
}
