import { whileSamePerson } from '@/core/whileHere';
import type { Reaction } from '@/surface/responses/reactions';
import { useSurfaceReactionOperations } from '@/surface/responses/useSurfaceReactionOperations';
import { ownReactionOf, type ReactionPlace } from './currentPost';

/** What one person thinks of a post: null is nothing, and takes back what they thought before. */
export function useOwnReaction({ reactions, ...place }: ReactionPlace & { reactions: Reaction[] }) {
  const { createReaction, updateReaction, deleteReaction } = useSurfaceReactionOperations();
  const { postId: wishId, type: reactionType } = place;
  const own = ownReactionOf(reactions, place);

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
    /** Fails when the service refuses. The post shows what its board's page tells next. */
    setOwnValue: (value: number | null) => whileSamePerson(send(value)),
  };
}
