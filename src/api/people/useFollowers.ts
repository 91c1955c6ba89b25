import { useQuery } from '@tanstack/react-query';
import { DashboardQueryKey } from '@/core/DashboardQueryKey';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import { fetchFollowers } from './follows';

export function useFollowers(options?: { enabled?: boolean }) {
  const client = useApiClient();

  const {
    data: followers,
    refetch: refetchFollowers,
    isLoading,
    isError,
  } = useQuery({
    queryKey: [DashboardQueryKey.getFollowers],
    queryFn: () => client.request(fetchFollowers),
    ...options,
  });
  return { followers, refetchFollowers, isLoading, isError };
}
