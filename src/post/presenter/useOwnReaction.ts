import { whileSameUser } from '@/core/whileSameScreen';
import type { Reaction } from '@/surface/responses/reactions';
import { useSurfaceReactionOperations } from '@/surface/responses/useSurfaceReactionOperations';
import { findOwnReaction, type ReactionKey } from './currentPost';

/** Returns the user's own reaction to a post, and a function that changes it. Null means no reaction. */
export function useOwnReaction({ reactions, ...key }: ReactionKey & { reactions: Reaction[] }) {
  const { createReaction, updateReaction, deleteReaction } = useSurfaceReactionOperations();
  const { postId: wishId, type: reactionType } = key;
  const own = findOwnReaction(reactions, key);

  async function send(value: number | null) {
    if (wishId == null || !reactionType || reactionType === 'unknown') return;
    if (value === null) {
      if (own) await deleteReaction(own);
    } else if (own) {
      await updateReaction({ id: own.id, value, reactionType });
    } else {
      await createReaction({ wishId, value, reactionType });
    }
  }

  return {
    ownValue: own?.value ?? null,
    /** Rejects if the service refuses the change. The post shows the new value when the board's web page reports it. */
    setOwnValue: (value: number | null) => whileSameUser(send(value)),
  };
}
