import { useState } from 'react';
import { useMentionSuggestions } from '@/surface/responses/useMentionSuggestions';

/** Finds the people whom a comment may name. What was typed for one post is forgotten with it. */
export function useMentionQuery({ wallId, postId }: { wallId?: number; postId?: number }) {
  const [held, setHeld] = useState<{ postId?: number; query?: string }>({ postId });
  if (held.postId !== postId) setHeld({ postId });
  const { query } = held;
  const suggestions = useMentionSuggestions({ wallId, wishId: postId, query });

  return {
    ...suggestions,
    onSendMentionQuery(next?: string) {
      // A longer name finds nobody either.
      const foundNobody = !suggestions.mentionSuggestions?.length;
      if (query && next?.startsWith(query) && foundNobody) return;
      setHeld({ postId, query: next });
    },
  };
}
