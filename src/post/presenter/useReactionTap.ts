import { useRef } from 'react';
import { useSurfaceReactionOperations } from '@/surface/responses/useSurfaceReactionOperations';
import type { Reaction } from '@/surface/responses/reactions';
import { ownReactionOf } from './currentPost';
import type { CurrentPost, ReactionTap } from './expandedPost';

type ReactionTapSource = {
  currentPost: CurrentPost | null;
  reactions: Reaction[];
  userId?: number | string;
};

/** Carries out a like or a vote, and fails when the service refuses it. The post shows what the page tells next. */
export function useReactionTap({ currentPost, reactions, userId }: ReactionTapSource) {
  const { createReaction, updateReaction, deleteReaction } = useSurfaceReactionOperations();
  const isSending = useRef(false);

  async function send(tap: ReactionTap) {
    if (!currentPost?.reactionData || !('action' in tap)) return;
    const { type, action } = tap;
    const { id: wishId, reactionData } = currentPost;
    const own = ownReactionOf(reactions, { postId: wishId, userId, type: reactionData.type });
    if (action === 'remove' || action === 'unlike') {
      if (own) await deleteReaction(own);
      return;
    }
    const value = action === 'downvote' ? -1 : 1;
    if (own) await updateReaction({ id: own.id, value, reactionType: type });
    else await createReaction({ wishId, value, reactionType: type });
  }

  return async (tap: ReactionTap) => {
    // A second tap comes before the page knows of the first, and would ask for the same again.
    if (isSending.current) return;
    isSending.current = true;
    try {
      await send(tap);
    } finally {
      isSending.current = false;
    }
  };
}
