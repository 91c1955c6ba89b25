import { useQuery } from '@tanstack/react-query';
import { DashboardQueryKey } from '@/core/DashboardQueryKey';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import type { SharedCollection } from '@/records/SharedCollection';
import { fetchSharedCollections } from './sharedCollections';

const noCollections: SharedCollection[] = [];

/** Returns the other users and libraries that share boards with the user. */
export function useSharedCollections({ userId }: { userId: number | undefined }) {
  const client = useApiClient();

  const { data: sharedCollections = noCollections, refetch: refetchSharedCollections } = useQuery({
    queryKey: [DashboardQueryKey.getSharedCollections],
    queryFn: () => client.request(fetchSharedCollections, { userId: userId! }),
    enabled: userId !== undefined,
  });
  return { sharedCollections, refetchSharedCollections };
}
