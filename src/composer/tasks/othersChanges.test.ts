import { waitFor } from '@testing-library/react-native';
import { aWish } from '@/records/fixtures';
import { Wish } from '@/records/Wish';
import { aPost, attached } from '../fixtures';
import * as actions from '../store/actions';
import type { PostModalAction } from '../store/postModalReducer';
import type { PostAttributes } from '../store/PostModalState';
import { startComposer } from './startComposer';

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
/** As the board's page hands it over, with something in it that the app knows nothing of. */
const onPage = { ...before, cid: 'a', likes: 3 } as PostAttributes;

const boardWith = (fields?: Fields, areWishesCurrent = true) => ({
  areWishesCurrent,
  wishes: new Map(fields && [[5, Wish.parse({ ...before, ...fields })]]),
});

const settled = () => new Promise<void>((resolve) => setTimeout(resolve, 5));

const setSubject = actions.setPostSubject('a', 'Mount Etna');
const save = actions.closeEditingPost('a', true);

/** Somebody changes a post while others change it, too; then it is saved. */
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
  ['text and colour', { body: 'In Sicily', color: 'red' }],
  ['the attachment', { attachment: ash }],
  ['the attachment away', { attachment: null }],
  ['that it is approved', { published: true }],
  ['its place on a canvas', { left: 40, position: { left: 40, top: null } }],
  ['a choice of its poll', { wish_content: contentWith('Sea side', 'Wood', 'Town') }],
])('saves a post with what others changed meanwhile: %s', async (_case, changes) => {
  const expected = { ...onPage, ...changes, subject: 'Mount Etna' };
  expect(await saveAfter(changes, setSubject)).toEqual(expected);
});

it('changes nothing that its writer has changed back', async () => {
  const saved = await saveAfter(
    { subject: 'Aetna' },
    setSubject,
    actions.setPostSubject('a', 'Etna'),
  );
  expect(saved.subject).toBe('Aetna');
});

it("keeps the writer's own changes when others change the same, too", async () => {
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

it("goes on with the writer's file when others attach something meanwhile", async () => {
  const { dispatch, getState, showBoard } = startComposer({
    surface: boardWith({ attachment: null }),
  });
  dispatch(actions.beginEditingPost({ ...onPage, attachment: null }));
  const file = { uri: 'file:///own.jpg', name: 'own.jpg', size: 1, type: 'image/jpeg' };
  dispatch(actions.uploadAttachment.request({ cid: 'a', file }));
  showBoard(boardWith({ attachment: ash }));
  expect(getState().posts.a).toMatchObject({ file, attachmentStatus: { type: 'uploading' } });
});

it('does not lay what the app has not heard of yet over what the page hands over', async () => {
  const { dispatch, onSavePost } = startComposer({ surface: boardWith({}) });
  const later = { ...onPage, color: 'red' as const, updated_at: '2026-03-06T10:11:12.345Z' };
  dispatch(actions.beginEditingPost(later));
  dispatch(setSubject);
  dispatch(save);
  await settled();
  expect(onSavePost.mock.lastCall![0]).toMatchObject({ color: 'red' });
});

/** As it comes back from the device. Its attachment was sent along as it was. */
const waitingEdit = aPost(onPage, {
  changes: { subject: 'Mount Etna', attachment: lava },
  attachmentStatus: attached(lava),
});

it.each([ash, null])(
  'saves an edit that waited on the device once the board is known, over all that others have done, with %s attached',
  async (attachment) => {
    const { dispatch, getState, onSavePost, showBoard } = startComposer();
    dispatch(actions.restorePosts([waitingEdit]));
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

it('saves an edit that waited on the device with what the page has attached meanwhile', async () => {
  const { dispatch, onSavePost } = startComposer();
  dispatch(actions.restorePosts([waitingEdit]));
  dispatch(actions.beginEditingPost({ ...onPage, attachment: ash }));
  dispatch(save);
  await settled();
  expect(onSavePost.mock.calls).toEqual([[{ ...onPage, attachment: ash, subject: 'Mount Etna' }]]);
});

it('brings an edit back that waits for a board whose posts do not come, and asks for them again', async () => {
  const { dispatch, getState, onSavePost, showBoard } = startComposer({
    shouldEditPostAfterRestoring: true,
  });
  dispatch(actions.restorePosts([waitingEdit]));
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
    'was to be saved as soon as the board is known',
    [actions.restorePosts([waitingEdit]), actions.resumeEditingPost('a'), save],
    boardWith(undefined, false),
  ],
])(
  'keeps the text of a post that %s when somebody takes it off the board',
  async (_, begin, at) => {
    const { dispatch, getState, onSavePost, showBoard } = startComposer({ surface: at });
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
