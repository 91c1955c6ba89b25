import { waitFor } from '@testing-library/react-native';
import { aWish } from '@/records/fixtures';
import { Wish } from '@/records/Wish';
import * as actions from '../store/actions';
import type { PostModalAction } from '../store/postModalReducer';
import { startComposer } from './startComposer';

type Fields = Parameters<typeof aWish>[0];

const [lava, ash] = ['https://museum.test/lava.jpg', 'https://museum.test/ash.jpg'];
const before = { id: 5, subject: 'Etna', body: 'Sicily', attachment: lava };
const boardWith = (fields: Fields) => new Map([[5, Wish.parse(aWish({ ...before, ...fields }))]]);

/** Somebody changes the subject of a post while others change it, too; then it is saved. */
async function saveAfter(
  othersChanges: Fields,
  ownChange: PostModalAction = actions.setPostSubject('a', 'Mount Etna'),
) {
  const surface = { wishes: boardWith({}), areWishesCurrent: false };
  const { dispatch, onSavePost } = startComposer({ surface });
  dispatch(actions.beginEditingPost({ ...before, cid: 'a', likes: 3 }));
  dispatch(ownChange);
  surface.wishes = boardWith(othersChanges);
  dispatch(actions.followSurface());
  dispatch(actions.closeEditingPost('a', true));
  await waitFor(() => expect(onSavePost).toHaveBeenCalled());
  return onSavePost.mock.lastCall![0];
}

const saved = { ...before, cid: 'a', likes: 3, subject: 'Mount Etna' };

beforeEach(() => {
  for (const level of ['log', 'error'] as const) jest.spyOn(console, level).mockReturnValue();
});

it.each<[string, Fields, object]>([
  ['text and colour', { body: 'In Sicily', color: 'red' }, { body: 'In Sicily', color: 'red' }],
  ['the same field', { subject: 'Aetna' }, {}],
  ['the attachment', { attachment: ash }, { attachment: ash }],
  ['the attachment away', { attachment: null }, { attachment: null }],
])('saves a post with what others changed meanwhile: %s', async (_case, changes, expected) => {
  expect(await saveAfter(changes)).toEqual({ ...saved, ...expected });
});

it("keeps the writer's own attachment when others change it, too", async () => {
  const own = actions.fetchAttachmentAttributes.request({ cid: 'a', url: 'https://own.test/' });
  expect(await saveAfter({ attachment: ash }, own)).toMatchObject({
    attachment: 'https://own.test/',
  });
});
