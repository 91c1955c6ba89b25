import { useQuery } from '@tanstack/react-query';
import { DashboardQueryKey } from '@/core/DashboardQueryKey';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import { fetchWallsByFilters, type WallsByFiltersProps } from './dashboardWalls';

/** Fetches only one page of boards, for example for a user's profile. */
export function useFilteredWalls(filters: WallsByFiltersProps, options?: { enabled?: boolean }) {
  const client = useApiClient();

  const {
    data: wallsPage,
    refetch: refetchWallsPage,
    isPending: isLoading,
    error,
  } = useQuery({
    queryKey: [DashboardQueryKey.getFilteredWalls, ...Object.values(filters)],
    queryFn: () => client.request(fetchWallsByFilters, filters),
    ...options,
  });
  return { wallsPage, refetchWallsPage, isLoading, error };
}
