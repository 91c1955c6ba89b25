import { useApiClient } from '@/core/rest/ApiClientProvider';
import {
  createWallReaction,
  deleteWallReaction,
  updateWallReaction,
  type ChangedReaction,
  type NewReaction,
  type Reaction,
} from './reactions';

export function useSurfaceReactionOperations() {
  const client = useApiClient();
  return {
    createReaction: (reaction: NewReaction) => client.request(createWallReaction, reaction),
    updateReaction: (reaction: ChangedReaction) => client.request(updateWallReaction, reaction),
    deleteReaction: ({ id }: Pick<Reaction, 'id'>) => client.request(deleteWallReaction, { id }),
  };
}
