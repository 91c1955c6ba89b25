import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { rejectIfRefused } from '@/api/replies/rejectIfRefused';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import { SurfaceQueryKey } from '../SurfaceQueryKey';
import { deleteWishDraft, fetchWishDrafts } from './draftRequests';
import type { WishDraft } from './WishDraft';

const noDrafts: WishDraft[] = [];

const without = (draftId: number) => (drafts: WishDraft[]) =>
  drafts.filter(({ id }) => id !== draftId);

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

  // Hide the drafts that are being deleted, because a refetched list still contains them until the service has deleted
  // them.
  const [deletingIds, setDeletingIds] = useState<number[]>([]);
  const wishDrafts = drafts.filter(({ id }) => !deletingIds.includes(id));

  async function updateAndRefetch(update: (drafts: WishDraft[]) => WishDraft[]) {
    await updateCachedDrafts(update);
    await queryClient.invalidateQueries({ queryKey });
  }

  async function updateCachedDrafts(update: (drafts: WishDraft[]) => WishDraft[]) {
    // Cancel any pending request, because its response may be older than this change and would undo it.
    await queryClient.cancelQueries({ queryKey });
    queryClient.setQueryData<WishDraft[]>(queryKey, (drafts = noDrafts) => update(drafts));
  }

  /** Hides the draft immediately, and shows it again if the service can't delete it. */
  async function remove(draftId: number) {
    setDeletingIds((ids) => [...ids, draftId]);
    try {
      await rejectIfRefused(client.request(deleteWishDraft, { draftId }));
      await updateCachedDrafts(without(draftId));
    } finally {
      setDeletingIds((ids) => ids.filter((id) => id !== draftId));
      void queryClient.invalidateQueries({ queryKey });
    }
  }

  return {
    wishDrafts,
    isLoading,
    /** If true, `wishDrafts` may be empty even though there are drafts. */
    isError,
    refetch,
    deleteWishDraft: remove,
    reportWishDraftDeleted: (draftId: number) => updateAndRefetch(without(draftId)),
    reportWishDraftAdded: (draft: WishDraft) =>
      updateAndRefetch((drafts) =>
        drafts.some(({ id }) => id === draft.id) ? drafts : [...drafts, draft],
      ),
    reportWishDraftUpdated: (draftId: number, changes: Partial<WishDraft>) =>
      updateAndRefetch((drafts) =>
        drafts.map((draft) => (draft.id === draftId ? { ...draft, ...changes } : draft)),
      ),
  };
}
