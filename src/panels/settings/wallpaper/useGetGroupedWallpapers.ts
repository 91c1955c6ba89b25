import { useQuery } from '@tanstack/react-query';
import { fetchWallpapers, type WallpaperGroup } from '@/api/boards/backgrounds';
import { QueryKey } from '@/core/QueryKey';
import { Refusal } from '@/core/refusal';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import type { WallBackground } from '@/records/WallBackground';
import { wallpapersToBackgrounds } from './wallBackground';

export type GroupedWallpapers = Record<WallpaperGroup, WallBackground[]>;

/** Fetches the built-in wallpapers. Groups that fail to load are empty. */
export function useGetGroupedWallpapers() {
  const groups = {
    solid_colors: useWallpapers('solid_colors', QueryKey.fetchWallpapersSolidColors),
    gradients: useWallpapers('gradients', QueryKey.fetchWallpapersGradients),
    patterns: useWallpapers('patterns', QueryKey.fetchWallpapersPatterns),
    pictures: useWallpapers('pictures', QueryKey.fetchWallpapersPictures),
    art_illustrations: useWallpapers('art_illustrations', QueryKey.fetchWallpapersArtIllustrations),
  };
  const queries = Object.values(groups);

  return {
    wallpapers: Object.fromEntries(
      Object.entries(groups).map(([group, { data = [] }]) => [group, data]),
    ) as GroupedWallpapers,
    isFetchingWallpapers: queries.some(({ isLoading }) => isLoading),
    async refetchWallpapers() {
      const results = await Promise.all(queries.map(({ refetch }) => refetch()));
      return { error: results.find(({ error }) => error)?.error };
    },
  };
}

function useWallpapers(wallpaperGroup: WallpaperGroup, queryKey: string) {
  const client = useApiClient();
  return useQuery({
    queryKey: [queryKey],
    async queryFn(): Promise<WallBackground[]> {
      const wallpapers = await client.request(fetchWallpapers, { wallpaperGroup });
      if (!Array.isArray(wallpapers)) throw new Refusal(wallpapers.detail);
      return wallpapersToBackgrounds(wallpapers);
    },
  });
}
