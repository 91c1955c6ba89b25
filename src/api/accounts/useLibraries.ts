import { useQuery } from '@tanstack/react-query';
import { useCallback } from 'react';
import { QueryKey } from '@/core/QueryKey';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import type { Library, LibraryFilter } from '@/records/Library';
import { useCurrentUser } from '../people/useCurrentUser';
import { fetchLibraries } from './libraries';

const noLibraries: Library[] = [];

/** The libraries in which the user finds boards. Members of an organisation have none here. */
export function useLibraries(filter: LibraryFilter = 'all_walls_viewable_and_visible') {
  const client = useApiClient();
  const { user } = useCurrentUser();
  const hasLibraries = user?.tenantType === 'native';

  const {
    data: libraries = noLibraries,
    refetch,
    // What is known from last time does not count.
    isFetchedAfterMount,
    isLoading,
    isError,
  } = useQuery({
    queryKey: [QueryKey.fetchLibraries, user?.id],
    queryFn: () => client.request(fetchLibraries, { filter }),
    enabled: hasLibraries,
  });
  // The library's own asks although the query is not enabled.
  const refetchLibraries = useCallback(async () => {
    if (hasLibraries) await refetch();
  }, [hasLibraries, refetch]);
  const isFetchedLibraries = isFetchedAfterMount || !hasLibraries;
  return { libraries, refetchLibraries, isFetchedLibraries, isLoading, isError };
}
