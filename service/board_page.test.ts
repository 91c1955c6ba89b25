import { testService } from './testing';

const { ask, send, signIn } = testService();

const boardId = 101;
const stateFor = (as?: string) => ask(`/api/1/walls/${boardId}/page_state`, { as });

it('shows a post that waits for approval to its author and to who can approve it', async () => {
  const board = await ask('/walls/address:ada/volcanoes', { as: 'ada' });
  await ask(`/walls/${boardId}`, {
    as: 'ada',
    method: 'PUT',
    body: { ...board, content_moderation: 'all' },
  });
  const post = { wall_id: boardId, subject: 'Etna', published: true };
  const { id } = await ask('/api/5/wishes', { as: 'mateo', body: post });

  const seenBy = async (as?: string) =>
    (await stateFor(as)).posts.some((one: any) => one.id === id);
  expect([
    await seenBy('mateo'),
    await seenBy('ada'),
    await seenBy('priya'),
    await seenBy(),
  ]).toEqual([true, true, false, false]);
  await ask(`/api/5/wishes/${id}`, { as: 'ada', method: 'PUT', body: post });
  expect(await seenBy('priya')).toBe(true);
});

it('takes a post once, however often it is sent', async () => {
  const body = { wall_id: boardId, cid: 'c_new_1', subject: 'Etna' };
  const first = await ask('/api/5/wishes', { as: 'mateo', body });
  expect(await ask('/api/5/wishes', { as: 'mateo', body })).toEqual(first);
  const edited = { ...body, subject: 'Vesuvius' };
  const { id, subject } = await ask('/api/5/wishes', { as: 'mateo', body: edited });
  expect({ id, subject }).toEqual({ id: first.id, subject: 'Vesuvius' });
});

it('writes no text of a board as markup into its page', async () => {
  const board = await ask('/walls/address:ada/volcanoes', { as: 'ada' });
  const title = '</script><script>alert(1)</script>';
  await ask(`/walls/${boardId}`, { as: 'ada', method: 'PUT', body: { ...board, title } });
  const page = await (await send('/ada/volcanoes', { headers: { accept: 'text/html' } })).text();
  expect(page).not.toContain('<script>alert');
  expect(page).toContain('alert(1)');
});

it('shows a post of a private board alone to who may read it', async () => {
  const path = '/ada/parents_evening/frames/body';
  const { id: boardWithPost } = await ask('/walls/address:ada/parents_evening', { as: 'ada' });
  const [{ id }] = await ask(`/walls/${boardWithPost}/wishes`, { as: 'ada' });
  const token = await signIn('ada');
  const frame = async (query: string) => (await send(`${path}/${id}${query}`)).status;
  expect([
    await frame(''),
    await frame('?access_token=wrong'),
    await frame(`?access_token=${token}`),
  ]).toEqual([404, 404, 200]);
});
