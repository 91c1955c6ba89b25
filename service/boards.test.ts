import { startTestService } from './startTestService.testing';

const { fetchJson, send } = startTestService();

const titles = async (query: string, as = 'ada') =>
  (await fetchJson(`/api/7/walls?${query}`, { as })).data.map((one: any) => one.attributes.title);

it('shows a change to a board in all later replies', async () => {
  const as = 'ada';
  const { id } = await fetchJson('/walls/address:ada/volcanoes', { as });
  await fetchJson(`/walls/${id}`, { as, method: 'PUT', body: { title: 'Mountains of fire' } });
  expect((await titles('filter=all'))[0]).toBe('Mountains of fire');
  expect(await titles('filter=favorites')).toContain('Mountains of fire');

  const post = await fetchJson('/api/5/wishes', {
    as: 'mateo',
    body: { wall_id: id, subject: 'Etna' },
  });
  expect((await fetchJson(`/api/7/wishes?wallId=${id}`)).data[0].attributes.subject).toBe('Etna');
  await fetchJson(`/wishes/${post.id}`, { as, method: 'DELETE' });
  expect((await fetchJson(`/api/7/wishes?wallId=${id}`)).data[0].attributes.subject).not.toBe(
    'Etna',
  );

  await fetchJson(`/api/7/walls/${id}/archive`, { as, method: 'PUT' });
  expect(await titles('filter=all')).not.toContain('Mountains of fire');
  expect(await titles('filter=archived')).toContain('Mountains of fire');

  await fetchJson(`/walls/${id}`, { as, method: 'DELETE' });
  expect(await titles('filter=archived')).not.toContain('Mountains of fire');
  expect(await fetchJson('/walls/address:ada/volcanoes')).toHaveProperty('error');
});

it('adds a section when a wall becomes a shelf, and stops grouping posts when it becomes a wall again', async () => {
  const as = 'ada';
  const { id } = await fetchJson('/api/7/walls', { as, body: { viz: 'grid' } });
  const changeFormat = async (type: string) => {
    await fetchJson(`/walls/${id}/layout`, { as, method: 'PUT', body: { type } });
    return (await fetchJson(`/api/5/walls/${id}`, { as })).data.wish_arrangement.group_by;
  };
  expect(await changeFormat('shelf')).toBe('section');
  expect((await fetchJson(`/api/7/wall_sections?wall_id=${id}`, { as })).data).toHaveLength(1);
  expect(await changeFormat('stream')).toBe('section');
  expect(await changeFormat('grid')).toBe('none');
});

it('does not reuse the ID of a deleted post', async () => {
  const add = () => fetchJson('/wishes', { as: 'ada', body: { wall_id: 101, subject: 'Etna' } });
  const { id } = await add();
  await fetchJson(`/wishes/${id}`, { as: 'ada', method: 'DELETE' });
  expect((await add()).id).not.toBe(id);
});

it.each([
  ['a guest has the link to a board', 'ada/volcanoes', undefined, { title: 'Volcanoes' }],
  ['another user opens a private board', 'ann_okafor/report_card_drafts', 'ada', { private: true }],
  ['the owner opens a private board', 'ann_okafor/report_card_drafts', 'ann_okafor', { id: 149 }],
  [
    'another user opens a board with a password',
    'ann_okafor/quiz_answers',
    'ada',
    { password: true },
  ],
  [
    "a member opens a library's board",
    'staff_training/getting_started_with_boards',
    'ada',
    { viz: 'stream' },
  ],
  [
    "another user opens a library's board",
    'staff_training/getting_started_with_boards',
    'mateo',
    { private: true },
  ],
])('checks who can open a board: %s', async (_, address, as, expected) => {
  expect(await fetchJson(`/walls/address:${address}`, { as })).toMatchObject(expected);
});

it.each([
  ['post to a read-only board', 'ada', 'POST', '/wishes', { wall_id: 151 }],
  ["change another user's board", 'mateo', 'PUT', '/walls/101', { title: 'Mine' }],
  ["delete another user's board", 'mateo', 'DELETE', '/walls/101', undefined],
  ["delete another user's post", 'mateo', 'DELETE', '/wishes/1003', undefined],
  ['delete a post without an account', undefined, 'DELETE', '/wishes/1003', undefined],
  [
    'grant themselves a permission',
    'mateo',
    'PATCH',
    '/api/7/walls/101/access_settings',
    { data: { attributes: { right: 'administer' } } },
  ],
])('does not let users %s', async (_, as, method, path, body) => {
  const { status } = await send(path, { as, method, body });
  expect(status).toBe(as ? 403 : 401);
});

it('shows the password of a board only to its admins', async () => {
  const path = '/api/7/walls/150/access_settings';
  const collaborators = [{ id: 7, right: 'write' }];
  const body = { data: { attributes: { collaborators } } };
  await fetchJson(path, { as: 'ann_okafor', method: 'PATCH', body });
  const passwordFor = async (as: string) =>
    (await fetchJson(path, { as })).data.attributes.password;
  expect([await passwordFor('ann_okafor'), await passwordFor('ada')]).toEqual(['hadrian', null]);
});

it('lists each board once across all pages, and treats page 0 as page 1', async () => {
  const pages = [];
  let number = 0;
  for (let hasNextPage = true; hasNextPage;) {
    const query = `filter=all&page[size]=20&page[number]=${number}&sort=title`;
    const { data, meta } = await fetchJson(`/api/7/walls?${query}`, { as: 'ada' });
    pages.push(data.map(({ id }: { id: string }) => id));
    ({ hasNextPage, nextPage: number } = meta.page);
  }
  expect(pages.map((page) => page.length)).toEqual([20, 20, 5]);
  expect(new Set(pages.flat()).size).toBe(45);
});

it('lists only the public boards of another account', async () => {
  expect(await titles('userId=12&filter=all')).toEqual(['School rules']);
});
