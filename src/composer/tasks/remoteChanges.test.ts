import { waitFor } from '@testing-library/react-native';
import { aWish } from '@/records/records.testing';
import { Wish } from '@/records/Wish';
import { aPost, loadedAttachment } from '../editingPosts.testing';
import * as actions from '../store/actions';
import type { PostModalAction } from '../store/postModalReducer';
import type { PostAttributes } from '../store/PostModalState';
import { startComposer } from './startComposer.testing';

type Fields = Parameters<typeof aWish>[0];

const [lava, ash] = ['https://museum.test/lava.jpg', 'https://museum.test/ash.jpg'];
const contentWith = (...choices: string[]) => ({
  ...{ id: 5, subject: 'Etna', body: '', is_processed: true, version: 1 },
  attachment_props: {
    type: 'poll',
    question: 'Where to?',
    poll_choices: choices.map((choice_text, index) => ({
      ...{ choice_text, poll_choice_id: index, total_votes: 0, user_voted: false },
    })),
  },
});

const before = aWish({
  ...{ id: 5, subject: 'Etna', body: 'Sicily', attachment: lava, published: false, left: 0 },
  wish_content: contentWith('Sea side', 'Wood'),
});
/** The post as sent by the board's page, with a field that the app doesn't know. */
const onPage = { ...before, cid: 'a', likes: 3 } as PostAttributes;

const boardWith = (fields?: Fields, areWishesCurrent = true) => ({
  areWishesCurrent,
  wishes: new Map(fields && [[5, Wish.parse({ ...before, ...fields })]]),
});

const settled = () => new Promise<void>((resolve) => setTimeout(resolve, 5));

const setSubject = actions.setPostSubject('a', 'Mount Etna');
const save = actions.closeEditingPost('a', true);

/** Saves a post that the user and others have changed at the same time. */
async function saveAfter(othersChanges: Fields, ...ownChanges: PostModalAction[]) {
  const { dispatch, onSavePost, showBoard } = startComposer({ surface: boardWith({}) });
  dispatch(actions.beginEditingPost(onPage));
  ownChanges.forEach(dispatch);
  showBoard(boardWith(othersChanges));
  dispatch(save);
  await settled();
  return onSavePost.mock.lastCall![0];
}

beforeEach(() => {
  for (const level of ['log', 'error'] as const) jest.spyOn(console, level).mockReturnValue();
});

it.each<[string, Fields]>([
  ['a text and a colour', { body: 'In Sicily', color: 'red' }],
  ['an attachment', { attachment: ash }],
  ['a removed attachment', { attachment: null }],
  ['an approval', { published: true }],
  ['a position on a canvas', { left: 40, position: { left: 40, top: null } }],
  ['a renamed poll choice', { wish_content: contentWith('Sea side', 'Wood', 'Town') }],
])('saves a post with the changes of other users: %s', async (_case, changes) => {
  const expected = { ...onPage, ...changes, subject: 'Mount Etna' };
  expect(await saveAfter(changes, setSubject)).toEqual(expected);
});

it('keeps a change by another user if the writer has restored the original value', async () => {
  const saved = await saveAfter(
    { subject: 'Aetna' },
    setSubject,
    actions.setPostSubject('a', 'Etna'),
  );
  expect(saved.subject).toBe('Aetna');
});

it("keeps the writer's own changes if others change the same fields", async () => {
  const own = actions.fetchAttachmentAttributes.request({ cid: 'a', url: 'https://own.test/' });
  const poll = contentWith('Seaside', 'Wood');
  const saved = await saveAfter(
    { attachment: ash, subject: 'Aetna' },
    setSubject,
    own,
    actions.setPostWishContent('a', poll),
  );
  expect(saved).toMatchObject({
    attachment: 'https://own.test/',
    subject: 'Mount Etna',
    wish_content: poll,
  });
});

it("continues the writer's upload if others attach something at the same time", async () => {
  const { dispatch, getState, showBoard } = startComposer({
    surface: boardWith({ attachment: null }),
  });
  dispatch(actions.beginEditingPost({ ...onPage, attachment: null }));
  const file = { uri: 'file:///own.jpg', name: 'own.jpg', size: 1, type: 'image/jpeg' };
  dispatch(actions.uploadAttachment.request({ cid: 'a', file }));
  showBoard(boardWith({ attachment: ash }));
  expect(getState().posts.a).toMatchObject({ file, attachmentStatus: { type: 'uploading' } });
});

it.each([
  ['fetched again', boardWith({})],
  ['loaded late', boardWith(undefined, false)],
  ['changed by another user', boardWith({ body: 'In Sicily' })],
])("keeps the writer's last edit if it is still missing when the board is %s", (_, surface) => {
  const { dispatch, getState, showBoard } = startComposer({ surface });
  // The page already shows the new subject, but the service hasn't saved it yet.
  dispatch(actions.beginEditingPost({ ...onPage, subject: 'Aetna' }));
  showBoard(boardWith({}));
  expect(getState().posts.a?.original.subject).toBe('Aetna');
});

it('updates all fields if the page already had a newer version than the app', () => {
  const { dispatch, getState, showBoard } = startComposer({ surface: boardWith({}) });
  dispatch(
    actions.beginEditingPost({
      ...onPage,
      body: 'In Sicily',
      updated_at: '2026-03-06T10:11:12.345Z',
    }),
  );
  // Another user has restored the text that the app still has.
  showBoard(boardWith({ updated_at: '2026-03-07T10:11:12.345Z' }));
  expect(getState().posts.a?.original.body).toBe('Sicily');
});

it('does not overwrite a newer post from the page with older data from the service', async () => {
  const { dispatch, onSavePost } = startComposer({ surface: boardWith({}) });
  const later = { ...onPage, color: 'red' as const, updated_at: '2026-03-06T10:11:12.345Z' };
  dispatch(actions.beginEditingPost(later));
  dispatch(setSubject);
  dispatch(save);
  await settled();
  expect(onSavePost.mock.lastCall![0]).toMatchObject({ color: 'red' });
});

/** The post as restored from local storage. Its attachment is listed as a change, but is the same as before. */
const restoredEdit = aPost(onPage, {
  changes: { subject: 'Mount Etna', attachment: lava },
  attachmentStatus: loadedAttachment(lava),
});

it.each([ash, null])(
  'saves a restored edit together with the changes of others once the board has loaded (attachment: %s)',
  async (attachment) => {
    const { dispatch, getState, onSavePost, showBoard } = startComposer();
    dispatch(actions.restorePosts([restoredEdit]));
    dispatch(actions.resumeEditingPost('a'));
    dispatch(save);
    await settled();
    expect([getState().editingPostCid, onSavePost.mock.calls]).toEqual([null, []]);

    const changes = { body: 'In Sicily', attachment, published: true };
    showBoard(boardWith(changes));
    await settled();
    expect(onSavePost.mock.calls).toEqual([[{ ...onPage, ...changes, subject: 'Mount Etna' }]]);
  },
);

it('saves a restored edit with the attachment that the page has since received', async () => {
  const { dispatch, onSavePost } = startComposer();
  dispatch(actions.restorePosts([restoredEdit]));
  dispatch(actions.beginEditingPost({ ...onPage, attachment: ash }));
  dispatch(save);
  await settled();
  expect(onSavePost.mock.calls).toEqual([[{ ...onPage, attachment: ash, subject: 'Mount Etna' }]]);
});

it('reopens an edit if the posts of the board fail to load, and fetches them again on the next attempt to save', async () => {
  const { dispatch, getState, onSavePost, showBoard } = startComposer({
    shouldEditPostAfterRestoring: true,
  });
  dispatch(actions.restorePosts([restoredEdit]));
  dispatch(actions.resumeEditingPost('a'));
  dispatch(save);
  const fetchMissingWishes = jest.fn();
  showBoard({ ...boardWith(undefined, false), fetchMissingWishes });
  await waitFor(() => expect(getState().editingPostCid).toBe('a'));
  expect(fetchMissingWishes).not.toHaveBeenCalled();

  dispatch(save);
  await settled();
  expect(fetchMissingWishes).toHaveBeenCalledTimes(1);
  showBoard(boardWith({}));
  await settled();
  expect(onSavePost).toHaveBeenCalledTimes(1);
});

it.each<[string, PostModalAction[], ReturnType<typeof boardWith>]>([
  ['is open', [actions.beginEditingPost(onPage), setSubject], boardWith({})],
  [
    'is waiting for the board to load before it is saved',
    [actions.restorePosts([restoredEdit]), actions.resumeEditingPost('a'), save],
    boardWith(undefined, false),
  ],
])(
  'keeps the text of a post that %s when another user deletes it from the board',
  async (_, begin, surface) => {
    const { dispatch, getState, onSavePost, showBoard } = startComposer({ surface });
    const toasts = { show: jest.fn(), clear: jest.fn() };
    begin.forEach(dispatch);
    showBoard(boardWith());
    dispatch(actions.resumeEditingPost('a'));
    dispatch(actions.closeEditingPost('a', true, toasts));
    await settled();
    expect(toasts.show).toHaveBeenCalledWith({ text: 'This post has been deleted.' });
    expect(onSavePost).not.toHaveBeenCalled();
    expect(getState()).toMatchObject({
      editingPostCid: 'a',
      posts: { a: { changes: { subject: 'Mount Etna' } } },
    });
  },
);
