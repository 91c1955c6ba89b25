import { useQuery } from '@tanstack/react-query';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import { SurfaceQueryKey } from '../SurfaceQueryKey';
import { fetchMentionSuggestions } from './mentionSuggestions';

type MentionQuery = {
  wallId?: number;
  /** The text after the @, which may still be empty. */
  query?: string;
  /** Sent to the service, but the suggestions are cached for all posts of the board. */
  wishId?: number;
};

export function useMentionSuggestions({ wallId, query, wishId }: MentionQuery) {
  const client = useApiClient();
  const { data: mentionSuggestions, isFetching: isFetchingMentionSuggestions } = useQuery({
    // Include the board in the key, because the suggestions show whether each user can see this board.
    queryKey: [SurfaceQueryKey.fetchMentionSuggestions, wallId, query],
    // Pass on the signal to cancel the request when the user types on. Otherwise, slow typing on a slow connection
    // would delay all other requests.
    queryFn: ({ signal }) =>
      client.request(
        fetchMentionSuggestions,
        { wallId: wallId!, wishId, query: query! },
        { signal },
      ),
    enabled: Boolean(wallId) && query !== undefined,
  });
  return { mentionSuggestions, isFetchingMentionSuggestions };
}
