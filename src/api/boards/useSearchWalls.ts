import { useQuery } from '@tanstack/react-query';
import { DashboardQueryKey } from '@/core/DashboardQueryKey';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import { rejectIfRefused } from '../replies/rejectIfRefused';
import { searchWallsRequest } from './searchWalls';

export function useSearchWalls({ query }: { query: string }) {
  const client = useApiClient();

  const search = useQuery({
    queryKey: [DashboardQueryKey.getSearchWalls, { query }],
    // Pass on the signal to cancel the request when the user types on. On a slow connection, the many boards that match a
    // single letter would otherwise delay the result.
    queryFn: async ({ signal }) =>
      (await rejectIfRefused(client.request(searchWallsRequest, { query }, { signal }))).hits,
    enabled: query !== '',
  });
  return {
    searchWalls: search.data,
    refetchSearchWalls: search.refetch,
    isFetchingSearchWalls: search.isFetching,
    /** Also true while the search field is empty. */
    isLoadingSearchWalls: search.isPending,
    isInitialLoadingSearchWalls: search.isLoading,
  };
}
