import { z } from 'zod';
import { createMessagePrototype } from '../realtime/createMessagePrototype';
import type { UseMessageListener } from '../realtime/useSurfaceRealtime';
import { useWishDrafts } from './useWishDrafts';
import { WishDraft } from './WishDraft';

const addWishDraftMessage = createMessagePrototype({
  messageType: 'add_wish_draft',
  payloadType: WishDraft,
});
const deleteWishDraftMessage = createMessagePrototype({
  messageType: 'delete_wish_draft',
  payloadType: z.object({ id: z.number() }),
});
const editWishDraftMessage = createMessagePrototype({
  messageType: 'edit_wish_draft',
  payloadType: WishDraft,
});

type ObserverOptions = { wallId: number; useWallRealtimeMessageListener: UseMessageListener };

/** Updates the list of drafts when the user changes one on another device. */
export function useWishDraftObservers({ wallId, useWallRealtimeMessageListener }: ObserverOptions) {
  const { reportWishDraftAdded, reportWishDraftDeleted, reportWishDraftUpdated } = useWishDrafts({
    wallId,
  });
  useWallRealtimeMessageListener(addWishDraftMessage, reportWishDraftAdded);
  useWallRealtimeMessageListener(deleteWishDraftMessage, ({ id }) => reportWishDraftDeleted(id));
  useWallRealtimeMessageListener(editWishDraftMessage, ({ id, ...changes }) =>
    reportWishDraftUpdated(id, changes),
  );
}
