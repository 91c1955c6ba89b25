import { useQuery } from '@tanstack/react-query';
import { useCallback } from 'react';
import { QueryKey } from '@/core/QueryKey';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import type { Library, LibraryFilter } from '@/records/Library';
import { useCurrentUser } from '../people/useCurrentUser';
import { fetchLibraries } from './libraries';

const noLibraries: Library[] = [];

/** Returns the libraries whose boards the user can see. Members of an organisation have none. */
export function useLibraries(filter: LibraryFilter = 'all_walls_viewable_and_visible') {
  const client = useApiClient();
  const { user } = useCurrentUser();
  const hasLibraries = user?.tenantType === 'native';

  const {
    data: libraries = noLibraries,
    refetch,
    // Don't use `isFetched`: it's also true for libraries that were cached before this component mounted, and these can
    // be outdated.
    isFetchedAfterMount,
    isLoading,
    isError,
  } = useQuery({
    // Leave the filter out, because all callers use the default, and lists stored by older versions have this key.
    queryKey: [QueryKey.fetchLibraries, user?.id],
    queryFn: () => client.request(fetchLibraries, { filter }),
    enabled: hasLibraries,
  });
  // Check `hasLibraries` here, because React Query's `refetch` sends the request even if the query is disabled.
  const refetchLibraries = useCallback(async () => {
    if (hasLibraries) await refetch();
  }, [hasLibraries, refetch]);
  const isFetchedLibraries = isFetchedAfterMount || !hasLibraries;
  return { libraries, refetchLibraries, isFetchedLibraries, isLoading, isError };
}
