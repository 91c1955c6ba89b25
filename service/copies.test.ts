import { startTestService } from './startTestService.testing';

const { fetchJson } = startTestService();

const boardOf = (address: string, as = 'ada') => fetchJson(`/walls/address:${address}`, { as });
const postsOn = (id: number, as = 'ada') => fetchJson(`/walls/${id}/wishes`, { as });

describe('sending a post to another board', () => {
  it('keeps the original when copying, but not when moving', async () => {
    const [from, to] = [await boardOf('ada/volcanoes'), await boardOf('ann_okafor/roman_roads')];
    const [post] = await postsOn(from.id);
    const subjects = async (id: number) =>
      (await postsOn(id)).filter(({ subject }: any) => subject === post.subject).length;
    const body = { wall_id: to.id, wall_section_id: null };

    const copied = await fetchJson(`/api/5/wishes/${post.id}/copy`, { as: 'ada', body });
    expect(copied.data.attributes).toEqual({ wall_id: to.id });
    expect([await subjects(from.id), await subjects(to.id)]).toEqual([1, 1]);

    await fetchJson(`/api/5/wishes/${post.id}/transfer`, { as: 'ada', method: 'PUT', body });
    expect([await subjects(from.id), await subjects(to.id)]).toEqual([0, 2]);
  });

  it('creates a new board for the post', async () => {
    const { id } = await boardOf('ada/volcanoes');
    const [post] = await postsOn(id);
    const body = { wall_id: null, wall_title: 'Best of', wall_viz: 'grid' };
    const { data } = await fetchJson(`/api/5/wishes/${post.id}/copy`, { as: 'ada', body });
    const newBoard = await fetchJson(`/api/5/walls/${data.attributes.wall_id}`, { as: 'ada' });
    expect(newBoard.data).toMatchObject({ title: 'Best of', viz: 'grid' });
  });

  it('does not move a post away from a board that the user can only read', async () => {
    const { id } = await boardOf('ann_okafor/school_rules');
    const [post] = await postsOn(id);
    const { id: own } = await boardOf('ada/volcanoes');
    const options = { as: 'ada', body: { wall_id: own } };
    expect(
      await fetchJson(`/api/5/wishes/${post.id}/transfer`, { ...options, method: 'PUT' }),
    ).toMatchObject({
      error: expect.any(String),
    });
    expect(await postsOn(id)).toHaveLength(1);
  });
});

it.each([
  ['with its privacy and authors for an admin', 'ada', 'private', 21],
  ['without its privacy and authors for other users', 'priya', 'secret', 22],
])('copies a board %s', async (_, as, privacyType, authorId) => {
  const source = await boardOf('ada/volcanoes');
  await fetchJson('/api/5/wishes', { as: 'mateo', body: { wall_id: source.id, subject: 'Etna' } });
  const attributes = { privacyType: as === 'ada' ? 'private' : 'secret', right: 'read' };
  await fetchJson(`/api/7/walls/${source.id}/access_settings`, {
    as: 'ada',
    method: 'PATCH',
    body: { data: { attributes } },
  });

  const flags = { with_posts: true, with_same_privacy: true, with_original_authors: true };
  const body = { title: 'Again', description: '', ...flags };
  const { remake_token: token } = await fetchJson(`/walls/${source.id}/remake`, { as, body });
  const { url } = await fetchJson(`/walls/${source.id}/remake_status?remake_token=${token}`, {
    as,
  });

  const newBoard = await boardOf(new URL(url).pathname.slice(1), as);
  const access = await fetchJson(`/api/7/walls/${newBoard.id}/access_settings`, { as });
  expect(access.data.attributes.privacyType).toBe(privacyType);
  const posts = await postsOn(newBoard.id, as);
  expect(posts.find(({ subject }: any) => subject === 'Etna').author_id).toBe(authorId);
});
