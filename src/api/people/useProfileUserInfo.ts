import { useQuery } from '@tanstack/react-query';
import { DashboardQueryKey } from '@/core/DashboardQueryKey';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import { fetchProfileUserInfo } from './follows';

export function useProfileUserInfo(username = '', options?: { enabled?: boolean }) {
  const client = useApiClient();

  const {
    data: profile,
    refetch: refetchProfile,
    isLoading,
    error,
  } = useQuery({
    queryKey: [DashboardQueryKey.getProfileUserInfo, username],
    queryFn: () => client.request(fetchProfileUserInfo, { username }),
    enabled: username !== '',
    ...options,
  });
  return { profile, refetchProfile, isLoading, error };
}
