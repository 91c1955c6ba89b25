import { startTestService } from './startTestService.testing';

const { fetchJson, send, signIn } = startTestService();

const boardId = 101;
const stateFor = (as?: string) => fetchJson(`/api/1/walls/${boardId}/page_state`, { as });

it('shows an unapproved post only to its author and to editors', async () => {
  const board = await fetchJson('/walls/address:ada/volcanoes', { as: 'ada' });
  await fetchJson(`/walls/${boardId}`, {
    as: 'ada',
    method: 'PUT',
    body: { ...board, content_moderation: 'all' },
  });
  const post = { wall_id: boardId, cid: 'c_new_0', subject: 'Etna', published: true };
  const publish = () => fetchJson('/api/5/wishes', { as: 'mateo', body: post });
  await publish();
  // The app sends a post again if the first response was lost. That must not approve the post.
  const { id } = await publish();

  const seenBy = async (as?: string) =>
    (await stateFor(as)).posts.some((one: any) => one.id === id);
  expect([
    await seenBy('mateo'),
    await seenBy('ada'),
    await seenBy('priya'),
    await seenBy(),
  ]).toEqual([true, true, false, false]);
  await fetchJson(`/api/5/wishes/${id}`, { as: 'ada', method: 'PUT', body: post });
  expect(await seenBy('priya')).toBe(true);
});

it('creates a post only once, even if it is sent again', async () => {
  const body = { wall_id: boardId, cid: 'c_new_1', subject: 'Etna' };
  const first = await fetchJson('/api/5/wishes', { as: 'mateo', body });
  expect(await fetchJson('/api/5/wishes', { as: 'mateo', body })).toEqual(first);
  const edited = { ...body, subject: 'Vesuvius' };
  const { id, subject } = await fetchJson('/api/5/wishes', { as: 'mateo', body: edited });
  expect({ id, subject }).toEqual({ id: first.id, subject: 'Vesuvius' });
});

it('escapes the title of a board in its page', async () => {
  const board = await fetchJson('/walls/address:ada/volcanoes', { as: 'ada' });
  const title = '</script><script>alert(1)</script>';
  await fetchJson(`/walls/${boardId}`, { as: 'ada', method: 'PUT', body: { ...board, title } });
  const page = await (await send('/ada/volcanoes', { headers: { accept: 'text/html' } })).text();
  expect(page).not.toContain('<script>alert');
  expect(page).toContain('alert(1)');
});

it('shows a post of a private board only to users who can read the board', async () => {
  const path = '/ada/parents_evening/frames/body';
  const { id: boardWithPost } = await fetchJson('/walls/address:ada/parents_evening', {
    as: 'ada',
  });
  const [{ id }] = await fetchJson(`/walls/${boardWithPost}/wishes`, { as: 'ada' });
  const token = await signIn('ada');
  const frame = async (query: string) => (await send(`${path}/${id}${query}`)).status;
  expect([
    await frame(''),
    await frame('?access_token=wrong'),
    await frame(`?access_token=${token}`),
  ]).toEqual([404, 404, 200]);
});
