import { useInfiniteQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { QueryKey } from '@/core/QueryKey';
import type {
  ContentPickerSearchPage,
  ContentPickerSearchProvider,
  SearchResultItem,
} from './providers/searchProvider';

export function useContentPickerSearch(
  provider: ContentPickerSearchProvider | undefined,
  searchQuery: string,
) {
  const { data, error, isFetching, hasNextPage, fetchNextPage } = useInfiniteQuery({
    queryKey: [QueryKey.contentPickerSearch, provider?.id ?? null, searchQuery],
    queryFn: ({ pageParam }) => {
      if (!provider) throw new Error('No active search provider');
      return provider.search(searchQuery, pageParam);
    },
    initialPageParam: undefined as ContentPickerSearchPage | undefined,
    getNextPageParam: (lastPage) =>
      provider?.checkIfHasMoreResults(lastPage) ? lastPage : undefined,
    enabled: provider !== undefined && searchQuery !== '',
    // When the user returns to the app or is back online, refetch only a failed search. It takes up to a minute to
    // generate AI pictures, and the new ones would replace those that the user is looking at.
    refetchOnWindowFocus: hasNoResults,
    refetchOnReconnect: hasNoResults,
  });

  useEffect(() => {
    if (error) console.warn('[ContentPickerContainer] Error searching:', error);
  }, [error]);

  const fetchMore = () => void fetchNextPage({ cancelRefetch: false });

  return {
    searchResultItems:
      provider && data ? removeDuplicates(data.pages.flatMap(provider.getResultItems)) : null,
    searchError: error,
    isFetchingResults: isFetching,
    // After an error, no more pages load automatically, so don't show a loading indicator for them.
    isLoading: isFetching || (hasNextPage && !error),
    onSearchResultEndReached: hasNextPage ? fetchMore : undefined,
    /** Fetches the page that has failed. If none has, fetches the next one. */
    onRetrySearch: fetchMore,
  };
}

const hasNoResults = ({ state }: { state: { data?: unknown } }) => state.data === undefined;

/** Results can move to the next page while the user scrolls, so the service may send them twice. */
const removeDuplicates = (items: SearchResultItem[]) => [
  ...new Map(items.map((item) => [item.url, item])).values(),
];
