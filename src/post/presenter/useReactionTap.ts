import { useRef } from 'react';
import type { CurrentPost, ReactionTap } from './expandedPost';
import { useOwnReaction } from './useOwnReaction';

type ReactionTapSource = Pick<Parameters<typeof useOwnReaction>[0], 'reactions' | 'userId'> & {
  currentPost: CurrentPost | null;
};

const values = { like: 1, unlike: null, upvote: 1, downvote: -1, remove: null };

/** Returns a function that sends a like or a vote, and rejects if the service refuses it. */
export function useReactionTap({ currentPost, ...source }: ReactionTapSource) {
  const postId = currentPost?.id;
  const type = currentPost?.reactionData?.type;
  const { setOwnValue } = useOwnReaction({ ...source, postId, type });
  const sending = useRef(new Set<number>());

  return async (tap: ReactionTap) => {
    // Ignore further taps while the first one is being sent. The board's web page hasn't reported the change yet, so
    // they would send the same request again.
    if (postId === undefined || !('action' in tap) || sending.current.has(postId)) return;
    sending.current.add(postId);
    await setOwnValue(values[tap.action]).finally(() => sending.current.delete(postId));
  };
}
