import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { accepted } from '@/api/replies/accepted';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import { SurfaceQueryKey } from '../SurfaceQueryKey';
import { deleteWishDraft, fetchWishDrafts } from './draftRequests';
import type { WishDraft } from './WishDraft';

const noDrafts: WishDraft[] = [];

/** The user's unpublished posts on a board. */
export function useWishDrafts({ wallId }: { wallId?: number }) {
  const client = useApiClient();
  const queryClient = useQueryClient();
  const queryKey = [SurfaceQueryKey.fetchWishDrafts, wallId];

  const {
    data: drafts = noDrafts,
    isLoading,
    isError,
    refetch,
  } = useQuery({
    queryKey,
    queryFn: () => client.request(fetchWishDrafts, { wallId: wallId! }),
    enabled: Boolean(wallId),
  });

  // A new list still holds those whose deletion is under way.
  const [leaving, setLeaving] = useState<number[]>([]);
  const wishDrafts = drafts.filter(({ id }) => !leaving.includes(id));

  /** Shows the change at once, and asks for the list as it is now. */
  async function change(update: (drafts: WishDraft[]) => WishDraft[]) {
    await show(update);
    await queryClient.invalidateQueries({ queryKey });
  }

  async function show(update: (drafts: WishDraft[]) => WishDraft[]) {
    // A list that is still on its way knows nothing of the change.
    await queryClient.cancelQueries({ queryKey });
    queryClient.setQueryData<WishDraft[]>(queryKey, (drafts = noDrafts) => update(drafts));
  }

  /** Gone at once. A draft that the service keeps comes back to its place. */
  async function remove(draftId: number) {
    setLeaving((ids) => [...ids, draftId]);
    try {
      await accepted(client.request(deleteWishDraft, { draftId }));
      await show(without(draftId));
    } finally {
      setLeaving((ids) => ids.filter((id) => id !== draftId));
      void queryClient.invalidateQueries({ queryKey });
    }
  }

  const without = (draftId: number) => (drafts: WishDraft[]) =>
    drafts.filter(({ id }) => id !== draftId);

  return {
    wishDrafts,
    isLoading,
    /** Whether the list did not come: an empty one says nothing then. */
    isError,
    refetch,
    deleteWishDraft: remove,
    reportWishDraftDeleted: (draftId: number) => change(without(draftId)),
    reportWishDraftAdded: (draft: WishDraft) =>
      change((drafts) => (drafts.some(({ id }) => id === draft.id) ? drafts : [...drafts, draft])),
    reportWishDraftUpdated: (draftId: number, changes: Partial<WishDraft>) =>
      change((drafts) =>
        drafts.map((draft) => (draft.id === draftId ? { ...draft, ...changes } : draft)),
      ),
  };
}
