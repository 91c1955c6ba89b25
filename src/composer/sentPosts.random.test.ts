import { keyValueStore } from '@/platform/keyValueStore';
import { aWish } from '@/records/records.testing';
import { Wish } from '@/records/Wish';
import { getPostStorageKey } from './draftStorage';
import { discardSentPost } from './sentPosts';
import * as actions from './store/actions';
import type { PostAttributes } from './store/PostModalState';
import { setUpStorageTests, startComposer } from './tasks/startComposer.testing';

setUpStorageTests();

const key = getPostStorageKey(7);
const advanceTime = () => jest.advanceTimersByTimeAsync(1000);

type Text = { writerId: number; presses: number; hasArrived?: boolean; isDiscarded?: boolean };

/** Simulates two users on one device while others change the same board. Returns everything that went wrong. */
async function simulate(seed: number): Promise<string[]> {
  let randomState = seed;
  const randomBelow = (end: number) => (randomState = (randomState * 48271) % 2147483647) % end;
  const pickRandom = <Item>(items: Item[]) => items[randomBelow(items.length || 1)];

  const faults: string[] = [];
  const texts = new Map<string, Text>();

  // The posts on the service, and those that the board's page is still sending.
  const wishes = new Map<number, Wish>();
  const pendingPosts = new Map<PostAttributes, number>();
  let saves = 0;
  function save(id: number, author_id: number, subject: string) {
    saves += 1;
    const content_updated_at = new Date(saves * 1000).toISOString();
    wishes.set(id, Wish.parse(aWish({ id, author_id, subject, body: '', content_updated_at })));
    if (texts.has(subject)) texts.get(subject)!.hasArrived = true;
  }
  const oldIds = [1, 2, 3];
  oldIds.forEach((id) => save(id, 1, 'Rules'));

  function open(userId: number, areWishesCurrent = true) {
    const sent: PostAttributes[] = [];
    function onSavePost(post: PostAttributes) {
      const isPageClosed = visit?.sent !== sent;
      if (isPageClosed) return;
      sent.push(post);
      pendingPosts.set(post, userId);
      const text = texts.get(post.subject!)!;
      text.presses -= 1;
      if (text.presses < 0) faults.push(`sent twice: ${post.subject}`);
    }
    const surface = { wishes: new Map(areWishesCurrent ? wishes : []), areWishesCurrent };
    const composer = startComposer({ user: { id: userId }, surface, onSavePost });
    const posts = () =>
      Object.values(composer.getState().posts).map(({ original, changes }): PostAttributes => ({
        ...original,
        ...changes,
      }));
    return { ...composer, userId, sent, posts };
  }
  let visit: ReturnType<typeof open> | undefined;
  const currentVisit = () => (visit ??= open(1 + randomBelow(2), randomBelow(4) > 0));

  /** Writes a new post, or edits an old one. */
  async function write() {
    const { dispatch, userId } = currentVisit();
    await advanceTime();
    const [cid, subject] = [`c_${texts.size}`, `Question ${texts.size}`];
    texts.set(subject, { writerId: userId, presses: 0 });
    dispatch(actions.beginEditingPost({ cid, id: randomBelow(3) ? undefined : oldIds.pop() }));
    dispatch(actions.setPostSubject(cid, subject));
    await advanceTime();
  }
  async function publish() {
    const { dispatch, posts } = currentVisit();
    const post = pickRandom(posts());
    if (!post) return;
    texts.get(post.subject!)!.presses += 1;
    dispatch(actions.resumeEditingPost(post.cid));
    dispatch(actions.closeEditingPost(post.cid, true));
    // Wait for a random time, because the next event may occur between storing the post and sending it.
    for (let ticks = randomBelow(40); ticks > 0; ticks -= 1) await null;
  }
  /** Discards a post in the composer, or on the page that could not save it. */
  async function discard() {
    const { dispatch, posts, sent, userId } = currentVisit();
    const post = pickRandom([...posts(), ...sent]);
    if (!post) return;
    texts.get(post.subject!)!.isDiscarded = true;
    dispatch(actions.resumeEditingPost(post.cid));
    dispatch(actions.closeEditingPost(post.cid, false));
    await discardSentPost(7, post.cid, userId);
    await advanceTime();
  }
  function saveNextPost() {
    const [post, authorId] = pickRandom([...pendingPosts]) ?? [];
    if (!post) return;
    pendingPosts.delete(post);
    save(post.id ?? 10 + saves, authorId!, post.subject!);
  }
  function editOnBoard() {
    const { id, authorId, subject } = pickRandom([...wishes.values()])!;
    save(id, authorId, `${subject}!`);
  }
  async function updateBoard() {
    currentVisit().showBoard({ wishes: new Map(wishes), areWishesCurrent: true });
    await advanceTime();
  }
  async function leave() {
    const previous = visit;
    visit = undefined;
    previous?.leave();
    await advanceTime();
  }
  /** Simulates Android killing the app, which then can't save anything. */
  async function killApp() {
    const stored = keyValueStore.getItem(key);
    await leave();
    await keyValueStore.setItem(key, (await stored) ?? '{"posts":{}}');
  }
  const setClock = () => jest.setSystemTime(Date.now() + (randomBelow(3) - 1) * 86_400_000);

  await keyValueStore.removeItem(key);
  const frequentEvents = [write, publish, saveNextPost];
  const events = [
    ...frequentEvents,
    ...frequentEvents,
    editOnBoard,
    updateBoard,
    discard,
    leave,
    killApp,
    setClock,
  ];
  for (let count = 0; count < 60; count += 1) await pickRandom(events)!();

  for (const userId of [1, 2]) {
    await leave();
    visit = open(userId);
    await advanceTime();
    const offered = visit.posts().map(({ subject }) => subject);
    const onBoard = [...wishes.values()].map(({ subject }) => subject);
    for (const [text, { writerId, hasArrived, isDiscarded }] of texts) {
      const times = offered.filter((subject) => subject === text).length;
      const shouldBeOffered = writerId === userId && !isDiscarded && !onBoard.includes(text);
      if (times > (shouldBeOffered ? 1 : 0)) faults.push(`offered needlessly: ${text}`);
      if (times === 0 && shouldBeOffered && !hasArrived) faults.push(`lost: ${text}`);
    }
  }
  await leave();
  return faults;
}

it('never loses a post, sends it twice or offers it again needlessly, whatever the order of events', async () => {
  for (let seed = 1; seed <= 50; seed += 1) {
    expect({ seed, faults: await simulate(seed) }).toEqual({ seed, faults: [] });
  }
});
