import { useQuery } from '@tanstack/react-query';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import { SurfaceQueryKey } from '../SurfaceQueryKey';
import { fetchAiArts } from './aiArts';

/** Not used yet: the content picker sends `fetchAiArts` itself. */
export function useAiArts({ userId, query }: { userId?: number; query?: string }) {
  const client = useApiClient();
  const { data: aiArts, isFetching: isFetchingAiArts } = useQuery({
    queryKey: [SurfaceQueryKey.fetchAiArts, query],
    queryFn: () => client.request(fetchAiArts, { userId: userId!, query: query! }),
    enabled: Boolean(userId && query),
  });
  return { aiArts, isFetchingAiArts };
}
