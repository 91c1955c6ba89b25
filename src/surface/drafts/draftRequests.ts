import { z } from 'zod';
import { createRestRequestData } from '@/core/rest/createRestRequestData';
import { zAttributesList } from '@/records/zAttributesList';
import { WishDraft } from './WishDraft';

const path = '/api/1/wish-drafts';

const WishDraftsReply = z.object({ data: zAttributesList(WishDraft) });

export const fetchWishDrafts = createRestRequestData<{ wallId: number }, WishDraft[]>({
  path,
  searchParams: ({ wallId }) => ({ wall_id: wallId }),
  processResponse: async (response) => WishDraftsReply.parse(await response.json()).data,
});

export const deleteWishDraft = createRestRequestData<{ draftId: number }>({
  method: 'delete',
  path: ({ draftId }) => `${path}/${draftId}`,
});
