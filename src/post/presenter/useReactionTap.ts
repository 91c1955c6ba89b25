import { useRef } from 'react';
import type { CurrentPost, ReactionTap } from './expandedPost';
import { useOwnReaction } from './useOwnReaction';

type ReactionTapSource = Pick<Parameters<typeof useOwnReaction>[0], 'reactions' | 'userId'> & {
  currentPost: CurrentPost | null;
};

const values = { like: 1, unlike: null, upvote: 1, downvote: -1, remove: null };

/** Carries out a like or a vote, and fails when the service refuses it. */
export function useReactionTap({ currentPost, ...source }: ReactionTapSource) {
  const postId = currentPost?.id;
  const type = currentPost?.reactionData?.type;
  const { setOwnValue } = useOwnReaction({ ...source, postId, type });
  const sending = useRef(new Set<number>());

  return async (tap: ReactionTap) => {
    // A second tap comes before the page knows of the first, and would ask for the same again.
    if (postId === undefined || !('action' in tap) || sending.current.has(postId)) return;
    sending.current.add(postId);
    await setOwnValue(values[tap.action]).finally(() => sending.current.delete(postId));
  };
}
