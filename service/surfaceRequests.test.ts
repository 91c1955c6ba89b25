import { fetchWall } from '@/api/boards/wall';
import type { ApiClient } from '@/core/rest/ApiClient';
import { deleteWishDraft, fetchWishDrafts } from '@/surface/drafts/draftRequests';
import { fetchAiArts } from '@/surface/media/aiArts';
import { searchTavermund } from '@/surface/media/mediaSearch';
import { fetchWishes } from '@/surface/posts/fetchWishes';
import {
  addWishCommentRequest,
  addWishCommentRequestV5,
} from '@/surface/responses/commentRequests';
import { fetchMentionSuggestions } from '@/surface/responses/mentionSuggestions';
import {
  createWallReaction,
  deleteWallReaction,
  updateWallReaction,
} from '@/surface/responses/reactions';
import { inviteToWallRequest } from '@/surface/settings/invitation';
import { fetchWallPrivacyOptions, groupPrivacyOptions } from '@/surface/settings/privacyOptions';
import { SurfaceState } from '@/surface/state/SurfaceState';
import { createClientFactory, startTestService } from './startTestService.testing';

const service = startTestService();
const clientOf = createClientFactory(service);

const wallId = 101;
const privateBoard = 149;

it("identifies the user by the signed URL of a board's starting state", async () => {
  const found = await (
    await clientOf('ada')
  ).request(fetchWall, { namespace: 'ada', name: 'volcanoes' });
  const link = found.type === 'success' ? found.wall.links.starting_state! : '';
  const read = async (address: string) => SurfaceState.parse(await (await fetch(address)).json());

  expect(await read(link)).toMatchObject({ user: { id: 7 }, canIWrite: true, library: null });
  expect((await read(link.replace('reader=7', 'reader=12'))).user.id).toBe(0);
});

it('returns all posts of a board, page by page', async () => {
  const ada = await clientOf('ada');
  const { data } = await service.fetchJson('/api/7/walls?filter=all', { as: 'ada' });
  const readingLog = data.find(({ attributes }: any) => attributes.title === 'Reading log');
  const ids: unknown[] = [];
  let pages = 0;
  for (let pageStart: string | null | undefined; pageStart !== null; pages += 1) {
    const page = await ada.request(fetchWishes, { wallId: Number(readingLog.id), pageStart });
    ids.push(...page.wishes.map(({ id }) => id));
    pageStart = page.nextPageStart;
  }
  expect([pages, new Set(ids).size]).toEqual([4, 65]);
});

it('shows and deletes drafts only for their author', async () => {
  const [ada, mateo] = [await clientOf('ada'), await clientOf('mateo')];
  const [draft, ...others] = await ada.request(fetchWishDrafts, { wallId });
  expect(draft).toMatchObject({ subject: 'Volcano quiz', authorId: 7 });
  expect(await mateo.request(fetchWishDrafts, { wallId })).toEqual([]);

  await mateo.request(deleteWishDraft, { draftId: draft!.id });
  await ada.request(deleteWishDraft, { draftId: draft!.id });
  expect(await ada.request(fetchWishDrafts, { wallId })).toEqual(others);
});

it('suggests users to mention, and reports whether each of them can read the board', async () => {
  const ann = await clientOf('ann_okafor');
  const question = { wallId: privateBoard, query: 'ada' };
  const [ada] = await ann.request(fetchMentionSuggestions, question);
  expect(ada).toMatchObject({ attributes: { displayName: expect.any(String), hasAccess: false } });

  await ann.request(inviteToWallRequest, { wallId: privateBoard, userId: 7, right: 'read' });
  const [invited] = await ann.request(fetchMentionSuggestions, question);
  expect(invited?.attributes.hasAccess).toBe(true);
});

it('updates and deletes a reaction, and explains why a deleted one cannot be deleted again', async () => {
  const ada = await clientOf('ada');
  const like = { wishId: 1001, value: 1, reactionType: 'like' } as const;
  const { id } = (await ada.request(createWallReaction, like))!;
  expect(
    await ada.request(updateWallReaction, { id, value: 0, reactionType: 'like' }),
  ).toMatchObject({ id, wishId: 1001, userId: 7, value: 0 });
  await ada.request(deleteWallReaction, { id });
  await expect(ada.request(deleteWallReaction, { id })).rejects.toThrow('does not exist');
});

type Case = [name: string, sendRequest: (client: ApiClient) => Promise<unknown>, reply: unknown];

it.each<Case>([
  [
    'the privacy options, grouped by name',
    async (client) => {
      const options = await client.request(fetchWallPrivacyOptions, { wallId });
      return Array.isArray(options) && groupPrivacyOptions(options).map(({ name }) => name);
    },
    ['private', 'public', 'passwordProtected', 'secret'],
  ],
  [
    'the reason for refusing the privacy options',
    (client) => client.request(fetchWallPrivacyOptions, { wallId: privateBoard }),
    { status: '403' },
  ],
  [
    'a comment',
    (client) => client.request(addWishCommentRequest, { wishId: 1001, htmlBody: '<p>Oh!</p>' }),
    { html_body: '<p>Oh!</p>' },
  ],
  [
    'a comment in plain text',
    (client) => client.request(addWishCommentRequestV5, { wishId: 1001, body: "It's huge!" }),
    { body: "It's huge!" },
  ],
  [
    'videos from a search',
    (client) => client.request(searchTavermund, { contentType: 'video', query: 'moon' }),
    { results: expect.arrayContaining([expect.objectContaining({ width: 1200 })]) },
  ],
  [
    'an empty search result',
    (client) => client.request(searchTavermund, { contentType: 'web', query: 'nothing' }),
    { results: [], nextPageUrl: null },
  ],
  [
    'songs with their artists',
    (client) => client.request(searchTavermund, { contentType: 'audio', query: 'moon' }),
    { results: expect.arrayContaining([expect.objectContaining({ artist: 'The Corkels' })]) },
  ],
  [
    'generated pictures',
    (client) => client.request(fetchAiArts, { userId: 7, query: 'a red moon' }),
    expect.arrayContaining([{ url: expect.stringContaining('moon') }]),
  ],
])('returns %s', async (_, sendRequest, reply) => {
  expect(await sendRequest(await clientOf('ada'))).toMatchObject(reply as object);
});
