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
      // A longer name can only match users who also match the current query. So keep the current query if it has no
      // matches, and also while its request is pending.
      const hasSuggestions = Boolean(suggestions.mentionSuggestions?.length);
      if (query && next?.startsWith(query) && !hasSuggestions) return;
      setSearch({ postId, query: next });
    },
  };
}
