import { useQuery } from '@tanstack/react-query';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import { SurfaceQueryKey } from '../SurfaceQueryKey';
import { fetchMentionSuggestions } from './mentionSuggestions';

type MentionQuery = {
  wallId?: number;
  /** What stands behind the @, which may be nothing yet. */
  query?: string;
  wishId?: number;
};

export function useMentionSuggestions({ wallId, query, wishId }: MentionQuery) {
  const client = useApiClient();
  const { data: mentionSuggestions, isFetching: isFetchingMentionSuggestions } = useQuery({
    // Whether a person can see it differs from board to board.
    queryKey: [SurfaceQueryKey.fetchMentionSuggestions, wallId, query],
    queryFn: () =>
      client.request(fetchMentionSuggestions, { wallId: wallId!, wishId, query: query! }),
    enabled: Boolean(wallId) && query !== undefined,
  });
  return { mentionSuggestions, isFetchingMentionSuggestions };
}
