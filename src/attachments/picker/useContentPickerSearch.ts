import { useInfiniteQuery } from '@tanstack/react-query';
import { useEffect, useMemo } from 'react';
import { QueryKey } from '@/core/QueryKey';
import type {
  ContentPickerSearchPage,
  ContentPickerSearchProvider,
  SearchResultItem,
} from './providers/searchProvider';

/** What a provider finds, page by page. An empty query is not searched for. */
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
  });

  useEffect(() => {
    if (error) console.warn('[ContentPickerContainer] Error searching:', error);
  }, [error]);

  const searchResultItems = useMemo(() => {
    if (!provider || !data) return null;
    return eachOnce(data.pages.flatMap(provider.getResultItems));
  }, [provider, data]);

  const fetchMore = () => void fetchNextPage({ cancelRefetch: false });

  return {
    searchResultItems,
    searchError: error,
    isFetchingResults: isFetching,
    // After a failure nothing more comes by itself.
    isLoading: isFetching || (hasNextPage && !error),
    onSearchResultEndReached: hasNextPage ? fetchMore : undefined,
    /** Asks again for the page that failed, the first one included. */
    onRetrySearch: fetchMore,
  };
}

/** What moved while somebody scrolled comes on two pages. */
const eachOnce = (items: SearchResultItem[]) => [
  ...new Map(items.map((item) => [item.url, item])).values(),
];
