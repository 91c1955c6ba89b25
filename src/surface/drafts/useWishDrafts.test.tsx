import { act, waitFor } from '@testing-library/react-native';
import { renderHookForUser } from '@/api/renderHookForUser.testing';
import { useWishDrafts } from './useWishDrafts';

const draft = (id: number) => ({
  id,
  attachment: '',
  attachment_caption: null,
  author_id: 7,
  body: null,
  color: null,
  created_at: '2026-03-04T10:11:12Z',
  left: null,
  location_name: null,
  location_point: null,
  sort_index: 1024,
  subject: `Draft ${id}`,
  top: null,
  updated_at: '2026-03-04T10:11:12Z',
  wall_id: 12,
  wall_section_id: null,
  wish_content_id: null,
  wish_id: null,
});

/** Replies to the deletion of a draft, which stays pending until this is called. */
let replyToDeletion: (reply: object) => void;

const offline = () => Promise.reject(new TypeError('Failed to fetch'));

async function openDrafts() {
  const { result } = renderHookForUser(() => useWishDrafts({ wallId: 12 }), {
    'GET /api/1/wish-drafts': { data: [draft(1), draft(2)].map((attributes) => ({ attributes })) },
    'DELETE /api/1/wish-drafts/1': new Promise((resolve) => (replyToDeletion = resolve)),
  });
  await waitFor(() => expect(result.current.wishDrafts).toHaveLength(2));
  const ids = () => result.current.wishDrafts.map(({ id }) => id);
  return { result, ids };
}

it('removes a draft immediately, and restores it if the service refuses to delete it', async () => {
  const { result, ids } = await openDrafts();

  let deletion!: Promise<void>;
  act(() => void (deletion = result.current.deleteWishDraft(1)));
  expect(ids()).toEqual([2]);
  replyToDeletion({ error: 'This draft is locked.' });
  globalThis.fetch = offline;
  await act(() => expect(deletion).rejects.toThrow('This draft is locked.'));
  await waitFor(() => expect(ids()).toEqual([1, 2]));
});

it('keeps a draft hidden while it is being deleted, even if the list is fetched again', async () => {
  const { result, ids } = await openDrafts();
  let deletion!: Promise<void>;
  act(() => void (deletion = result.current.deleteWishDraft(1)));
  await act(async () => void (await result.current.refetch()));
  expect(ids()).toEqual([2]);
  // Without a reply, the request would fail later, during another test.
  replyToDeletion({});
  await act(() => deletion);
});

it('shows a change from another device before the service has sent the new list', async () => {
  const { result, ids } = await openDrafts();
  const [firstDraft] = result.current.wishDrafts;
  globalThis.fetch = offline;

  void result.current.reportWishDraftUpdated(1, { subject: 'Changed' });
  void result.current.reportWishDraftAdded(firstDraft!);
  void result.current.reportWishDraftAdded({ ...firstDraft!, id: 3 });
  void result.current.reportWishDraftDeleted(2);

  await waitFor(() => expect(ids()).toEqual([1, 3]));
  expect(result.current.wishDrafts[0]?.subject).toBe('Changed');
});
