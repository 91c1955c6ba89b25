import { useQuery, useQueryClient } from '@tanstack/react-query';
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

  const { data: wishDrafts = noDrafts } = useQuery({
    queryKey,
    queryFn: () => client.request(fetchWishDrafts, { wallId: wallId! }),
    enabled: Boolean(wallId),
  });

  /** Shows the change, has it done, and asks for the list as it is now. */
  async function change(
    update: (drafts: WishDraft[]) => WishDraft[],
    request?: () => Promise<unknown>,
  ) {
    // A list that is still on its way knows nothing of the change.
    await queryClient.cancelQueries({ queryKey });
    queryClient.setQueryData<WishDraft[]>(queryKey, (drafts = noDrafts) => update(drafts));
    if (request) await accepted(request());
    await queryClient.invalidateQueries({ queryKey });
  }

  const without = (draftId: number) => (drafts: WishDraft[]) =>
    drafts.filter(({ id }) => id !== draftId);

  return {
    wishDrafts,
    deleteWishDraft: (draftId: number) =>
      change(without(draftId), () => client.request(deleteWishDraft, { draftId })),
    reportWishDraftDeleted: (draftId: number) => change(without(draftId)),
    reportWishDraftAdded: (draft: WishDraft) =>
      change((drafts) => (drafts.some(({ id }) => id === draft.id) ? drafts : [...drafts, draft])),
    reportWishDraftUpdated: (draftId: number, changes: Partial<WishDraft>) =>
      change((drafts) =>
        drafts.map((draft) => (draft.id === draftId ? { ...draft, ...changes } : draft)),
      ),
  };
}
