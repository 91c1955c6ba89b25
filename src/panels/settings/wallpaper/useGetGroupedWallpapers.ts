import { useQueries, type UseQueryResult } from '@tanstack/react-query';
import { fetchWallpapers, type WallpaperGroup } from '@/api/boards/backgrounds';
import { QueryKey } from '@/core/QueryKey';
import { Refusal } from '@/core/refusal';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import type { WallBackground } from '@/records/WallBackground';
import { backgroundsOf } from './wallBackground';

/** In the order in which they are shown. */
const queryKeys: Record<WallpaperGroup, string> = {
  solid_colors: QueryKey.fetchWallpapersSolidColors,
  gradients: QueryKey.fetchWallpapersGradients,
  patterns: QueryKey.fetchWallpapersPatterns,
  pictures: QueryKey.fetchWallpapersPictures,
  art_illustrations: QueryKey.fetchWallpapersArtIllustrations,
};
const groups = Object.keys(queryKeys) as WallpaperGroup[];

export type GroupedWallpapers = Record<WallpaperGroup, WallBackground[]>;

/** All wallpapers on offer. A group that does not come is empty. */
export function useGetGroupedWallpapers() {
  const client = useApiClient();
  return useQueries({
    queries: groups.map((wallpaperGroup) => ({
      queryKey: [queryKeys[wallpaperGroup]],
      async queryFn() {
        const wallpapers = await client.request(fetchWallpapers, { wallpaperGroup });
        if (!Array.isArray(wallpapers)) throw new Refusal(wallpapers.detail);
        return backgroundsOf(wallpapers);
      },
    })),
    combine: grouped,
  });
}

const grouped = (queries: UseQueryResult<WallBackground[]>[]) => ({
  wallpapers: Object.fromEntries(
    groups.map((group, index) => [group, queries[index]?.data ?? []]),
  ) as GroupedWallpapers,
  isFetchingWallpapers: queries.some(({ isLoading }) => isLoading),
  refetchWallpapers: () => Promise.all(queries.map(({ refetch }) => refetch())),
});
