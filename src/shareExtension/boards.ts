import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { DashboardWallsSortingTypeEnum } from '@/api/boards/dashboardWalls';
import { rejectIfRefused } from '@/api/replies/rejectIfRefused';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import { createRestRequestData } from '@/core/rest/createRestRequestData';
import type { StoredUser } from '@/core/store/appSlice';
import { isShareScreenFocused } from '@/platform/shareExtension';
import type { DashboardWall } from '@/records/DashboardWall';
import type { SearchWall } from '@/records/SearchWall';

const ShareExtensionQueryKeys = {
  shareFetchRecents: '@corkel/share-extension/recents',
  shareSearchWalls: '@corkel/share-extension/searches',
} as const;

type UserId = NonNullable<StoredUser['id']>;

const shareFetchRecents = createRestRequestData({
  path: '/api/6/walls',
  searchParams: ({ userId }: { userId: UserId }) => ({
    filter: 'writable_combined_recents',
    access_tags: `user_${userId}`,
    sort: DashboardWallsSortingTypeEnum.updatedAt,
  }),
  processResponse: async (response) =>
    (await import('@/api/replies/checkedReplies')).readPageWithCursor(response),
});

const shareSearchWalls = createRestRequestData<
  { query: string; userId: UserId },
  { hits: SearchWall[] }
>({
  path: '/api/5/search/corkels.json',
  searchParams: ({ query, userId }) => ({
    q: query,
    access_tags: `user_${userId}`,
    writeable_only: 'true', // the service's spelling
  }),
  processResponse: 'toCamelCaseKeys',
});

const noRecents: DashboardWall[] = [];
const noHits: SearchWall[] = [];

export function useRecents(user: StoredUser | null) {
  const client = useApiClient();
  const userId = user?.id;
  const { data, isPending, isFetching, errorUpdateCount, refetch } = useQuery({
    queryKey: [ShareExtensionQueryKeys.shareFetchRecents, userId],
    queryFn: async () => (await client.request(shareFetchRecents, { userId: userId! })).walls,
    enabled: Boolean(userId),
    retry: 10,
    retryDelay: 1000,
  });

  useEffect(() => {
    // Wait ten seconds after each response, so that a slow connection has time for other requests.
    if (!userId || isFetching) return;
    // The share screen can stay open behind the main app. Don't use `refetchInterval`, because it would continue there.
    const timer = setInterval(() => {
      if (isShareScreenFocused()) void refetch();
    }, 10_000);
    return () => clearInterval(timer);
  }, [userId, isFetching, refetch]);
  return { recentWalls: data ?? noRecents, isLoading: isPending && errorUpdateCount === 0 };
}

/** Searches the boards that the user can post to. An empty query returns no boards. */
export function useWallSearch(user: StoredUser | null, query: string) {
  const client = useApiClient();
  const userId = user?.id;
  const { data, isPending, errorUpdateCount, refetch } = useQuery({
    queryKey: [ShareExtensionQueryKeys.shareSearchWalls, userId, query],
    // Pass on the signal to cancel the request when the user types on. Otherwise, the result of the last letter would wait
    // for those of all earlier ones.
    queryFn: async ({ signal }) => {
      const props = { query, userId: userId! };
      return (await rejectIfRefused(client.request(shareSearchWalls, props, { signal }))).hits;
    },
    enabled: Boolean(userId && query),
  });
  const isLoading = query !== '' && isPending && errorUpdateCount === 0;
  return {
    searchResults: data ?? noHits,
    isLoading,
    searchAgain: () => void (query && refetch()),
  };
}
