import { useQuery } from '@tanstack/react-query';
import { DashboardQueryKey } from '@/core/DashboardQueryKey';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import { fetchDashboardSettings } from './libraries';

export function useDashboardSettings(options?: { enabled?: boolean }) {
  const client = useApiClient();

  const { data: dashboardSettings, refetch: refetchDashboardSettings } = useQuery({
    queryKey: [DashboardQueryKey.getDashboardSettings],
    queryFn: () => client.request(fetchDashboardSettings),
    ...options,
  });
  return { dashboardSettings, refetchDashboardSettings };
}
