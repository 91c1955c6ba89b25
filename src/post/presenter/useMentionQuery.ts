import { useState } from 'react';
import { useMentionSuggestions } from '@/surface/responses/useMentionSuggestions';

/** Searches for users to mention in a comment. The query is cleared when another post is shown. */
export function useMentionQuery({ wallId, postId }: { wallId?: number; postId?: number }) {
  const [search, setSearch] = useState<{ postId?: number; query?: string }>({ postId });
  if (search.postId !== postId) setSearch({ postId });
  const { query } = search;
  const suggestions = useMentionSuggestions({ wallId, wishId: postId, query });

  return {
    ...suggestions,
    onSendMentionQuery(next?: string) {
      // If no user matches "Al", none matches "Alice" either, so skip the request. Also skip it while the response for
      // "Al" is pending.
      const hasSuggestions = Boolean(suggestions.mentionSuggestions?.length);
      if (query && next?.startsWith(query) && !hasSuggestions) return;
      setSearch({ postId, query: next });
    },
  };
}
