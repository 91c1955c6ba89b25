import { useQuery } from '@tanstack/react-query';
import { DashboardQueryKey } from '@/core/DashboardQueryKey';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import { fetchLibraryMemberships } from './libraries';

export function useLibraryMemberships({ userId }: { userId: number | undefined }) {
  const client = useApiClient();

  const { data: libraryMemberships, refetch: refetchLibraryMemberships } = useQuery({
    queryKey: [DashboardQueryKey.getLibraryMemberships, userId],
    queryFn: () => client.request(fetchLibraryMemberships, { userId: userId! }),
    enabled: userId !== undefined,
  });
  return { libraryMemberships, refetchLibraryMemberships };
}
