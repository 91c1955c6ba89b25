import { useQuery } from '@tanstack/react-query';
import { DashboardQueryKey } from '@/core/DashboardQueryKey';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import { fetchWallLayoutSections } from './wallLayouts';

/** Returns the board formats that the user can choose, grouped into sections. */
export function useWallLayoutSections() {
  const client = useApiClient();

  const {
    data: wallLayoutSections,
    refetch: refetchWallLayoutSections,
    isLoading,
    isError,
  } = useQuery({
    queryKey: [DashboardQueryKey.getWallLayoutSections],
    queryFn: () => client.request(fetchWallLayoutSections),
  });
  return { wallLayoutSections, refetchWallLayoutSections, isLoading, isError };
}
