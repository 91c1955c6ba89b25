import { aWish } from '@/records/fixtures';
import { Wish } from '@/records/Wish';
import * as actions from './store/actions';
import type { PostAttributes } from './store/PostModalState';
import { onNewDevice, startComposer } from './tasks/startComposer';

type WishFields = Parameters<typeof aWish>[0];

/** The board as the service has it: posts of the person, unless they say otherwise. */
const boardWith = (...posts: WishFields[]) => ({
  areWishesCurrent: true,
  wishes: new Map(
    posts.map((fields, index) => {
      const wish = Wish.parse(aWish({ id: index + 1, author_id: 1, ...fields }));
      return [wish.id, wish];
    }),
  ),
});

const passing = () => jest.advanceTimersByTimeAsync(1000);

type Board = ReturnType<typeof boardWith>;

async function publish(surface: Board, ...posts: PostAttributes[]) {
  const composer = startComposer({ surface });
  await passing();
  for (const post of posts) {
    composer.dispatch(actions.beginEditingPost({ ...post, subject: '' }));
    composer.dispatch(actions.setPostSubject(post.cid, post.subject!));
    composer.dispatch(actions.closeEditingPost(post.cid, true));
  }
  return composer;
}

/** What the composer offers to somebody who comes to the board. */
async function visit(surface: Board) {
  const composer = startComposer({ surface });
  await passing();
  const offered = Object.values(composer.getState().posts).map(({ changes }) => changes?.subject);
  return { ...composer, offered };
}

onNewDevice();

const etna = { cid: 'c_new_1', subject: 'Etna & Co' };
const etnaOnBoard = { subject: 'Etna &amp; Co', body: '' };

it.each([
  ['nothing has come', [], true],
  ['it is there', [etnaOnBoard], false],
  ['somebody else says the same', [{ ...etnaOnBoard, author_id: 2 }], true],
  ['its writer has posted something else', [{ subject: 'Vesuvius', body: '' }], true],
])('offers a published post again or not when %s', async (_case, posts, isOffered) => {
  (await publish(boardWith(), etna)).leave();
  const { offered } = await visit(boardWith(...posts));
  expect(offered).toEqual(isOffered ? [etna.subject] : []);
});

it('has forgotten a post that was seen on the board, also when it is deleted there', async () => {
  (await publish(boardWith(), etna)).leave();
  (await visit(boardWith(etnaOnBoard))).leave();
  expect((await visit(boardWith())).offered).toEqual([]);
});

it('finds the one of two posts that got lost, and a second copy of an older one', async () => {
  const before = boardWith(etnaOnBoard);
  (await publish(before, etna, { cid: 'c_new_2', subject: 'Vesuvius' })).leave();
  const { offered } = await visit(boardWith(etnaOnBoard, { subject: 'Vesuvius', body: '' }));
  expect(offered).toEqual([etna.subject]);
});

it('offers a change again until the post has changed', async () => {
  const before = boardWith({ id: 5, subject: 'Etna' });
  (await publish(before, { cid: 'c_5', id: 5, subject: 'Vesuvius' })).leave();
  const lost = await visit(before);
  expect(lost.offered).toEqual(['Vesuvius']);
  lost.dispatch(actions.resumeEditingPost('c_5'));
  lost.dispatch(actions.closeEditingPost('c_5', true));
  lost.leave();
  const changed = { id: 5, subject: 'Vesuvius', content_updated_at: '2026-03-06T10:11:12Z' };
  expect((await visit(boardWith(changed))).offered).toEqual([]);
});

it('leaves a post alone while its page has it, and while not all of the board has come', async () => {
  const composer = await publish(boardWith(), etna);
  await passing();
  expect(composer.getState().posts).toEqual({});

  const above = await visit(boardWith());
  expect(above.offered).toEqual([]);
  above.leave();
  composer.leave();
  expect((await visit({ ...boardWith(), areWishesCurrent: false })).offered).toEqual([]);
});

it('offers a lost post once, and keeps it as a draft from then on', async () => {
  (await publish(boardWith(), etna)).leave();
  const first = await visit(boardWith());
  first.leave();
  const second = await visit(boardWith());
  expect(second.offered).toEqual([etna.subject]);

  second.dispatch(actions.resumeEditingPost('c_loaded1'));
  second.dispatch(actions.closeEditingPost('c_loaded1', false));
  await passing();
  second.leave();
  expect((await visit(boardWith())).offered).toEqual([]);
});
