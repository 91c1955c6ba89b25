import { keyValueStore } from '@/platform/keyValueStore';
import { aWish } from '@/records/fixtures';
import { Wish } from '@/records/Wish';
import { getPostStorageKey } from './draftStorage';
import { forgetSentPost } from './sentPosts';
import * as actions from './store/actions';
import type { PostAttributes } from './store/PostModalState';
import { onNewDevice, startComposer } from './tasks/startComposer';

onNewDevice();

const key = getPostStorageKey(7);
const passing = () => jest.advanceTimersByTimeAsync(1000);

type Text = { writerId: number; presses: number; hasArrived?: boolean; isGivenUp?: boolean };

/** Two people write on one device, while others change the same board. Answers with all that went wrong. */
async function live(seed: number): Promise<string[]> {
  let chance = seed;
  const below = (end: number) => (chance = (chance * 48271) % 2147483647) % end;
  const oneOf = <Item>(items: Item[]) => items[below(items.length || 1)];

  const faults: string[] = [];
  const texts = new Map<string, Text>();

  // The service, and what the board's page has sent there.
  const wishes = new Map<number, Wish>();
  const onTheWay = new Map<PostAttributes, number>();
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
      const isPageGone = visit?.sent !== sent;
      if (isPageGone) return;
      sent.push(post);
      onTheWay.set(post, userId);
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
  const here = () => (visit ??= open(1 + below(2), below(4) > 0));

  /** A new post, or a change of an old one. */
  async function write() {
    const { dispatch, userId } = here();
    await passing();
    const [cid, subject] = [`c_${texts.size}`, `Question ${texts.size}`];
    texts.set(subject, { writerId: userId, presses: 0 });
    dispatch(actions.beginEditingPost({ cid, id: below(3) ? undefined : oldIds.pop() }));
    dispatch(actions.setPostSubject(cid, subject));
    await passing();
  }
  async function publish() {
    const { dispatch, posts } = here();
    const post = oneOf(posts());
    if (!post) return;
    texts.get(post.subject!)!.presses += 1;
    dispatch(actions.resumeEditingPost(post.cid));
    dispatch(actions.closeEditingPost(post.cid, true));
    // What happens next may come between storing and sending.
    for (let ticks = below(40); ticks > 0; ticks -= 1) await null;
  }
  /** In the composer, or on the page that could not save it. */
  async function giveUp() {
    const { dispatch, posts, sent, userId } = here();
    const post = oneOf([...posts(), ...sent]);
    if (!post) return;
    texts.get(post.subject!)!.isGivenUp = true;
    dispatch(actions.resumeEditingPost(post.cid));
    dispatch(actions.closeEditingPost(post.cid, false));
    await forgetSentPost(7, post.cid, userId);
    await passing();
  }
  function arrive() {
    const [post, authorId] = oneOf([...onTheWay]) ?? [];
    if (!post) return;
    onTheWay.delete(post);
    save(post.id ?? 10 + saves, authorId!, post.subject!);
  }
  function correct() {
    const { id, authorId, subject } = oneOf([...wishes.values()])!;
    save(id, authorId, `${subject}!`);
  }
  async function look() {
    here().showBoard({ wishes: new Map(wishes), areWishesCurrent: true });
    await passing();
  }
  async function leave() {
    const left = visit;
    visit = undefined;
    left?.leave();
    await passing();
  }
  /** As Android does it: nothing is stored any more. */
  async function end() {
    const stored = keyValueStore.getItem(key);
    await leave();
    await keyValueStore.setItem(key, (await stored) ?? '{"posts":{}}');
  }
  const setClock = () => jest.setSystemTime(Date.now() + (below(3) - 1) * 86_400_000);

  await keyValueStore.removeItem(key);
  const often = [write, publish, arrive];
  const events = [...often, ...often, correct, look, giveUp, leave, end, setClock];
  for (let count = 0; count < 60; count += 1) await oneOf(events)!();

  for (const userId of [1, 2]) {
    await leave();
    visit = open(userId);
    await passing();
    const offered = visit.posts().map(({ subject }) => subject);
    const onBoard = [...wishes.values()].map(({ subject }) => subject);
    for (const [text, { writerId, hasArrived, isGivenUp }] of texts) {
      const times = offered.filter((subject) => subject === text).length;
      const isDue = writerId === userId && !isGivenUp && !onBoard.includes(text);
      if (times > (isDue ? 1 : 0)) faults.push(`offered in vain: ${text}`);
      if (times === 0 && isDue && !hasArrived) faults.push(`lost: ${text}`);
    }
  }
  await leave();
  return faults;
}

it('loses no text, sends none twice, and brings none back in vain, whatever happens when', async () => {
  for (let seed = 1; seed <= 50; seed += 1) {
    expect({ seed, faults: await live(seed) }).toEqual({ seed, faults: [] });
  }
});
