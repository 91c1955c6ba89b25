import { useQuery } from '@tanstack/react-query';
import { DashboardQueryKey } from '@/core/DashboardQueryKey';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import { accepted } from '../replies/accepted';
import { searchWallsRequest } from './searchWalls';

/** The user's boards that a text is found on. */
export function useSearchWalls({ query }: { query: string }) {
  const client = useApiClient();

  const search = useQuery({
    queryKey: [DashboardQueryKey.getSearchWalls, { query }],
    queryFn: async () => (await accepted(client.request(searchWallsRequest, { query }))).hits,
    enabled: query !== '',
  });
  return {
    searchWalls: search.data,
    refetchSearchWalls: search.refetch,
    isFetchingSearchWalls: search.isFetching,
    /** Also while there is nothing to search for. */
    isLoadingSearchWalls: search.isPending,
    isInitialLoadingSearchWalls: search.isLoading,
  };
}
