import { keyValueStore } from '@/platform/keyValueStore';
import { aWall, aWish } from '@/records/fixtures';
import { Wall } from '@/records/Wall';
import { WallSection } from '@/records/WallSection';
import { Wish } from '@/records/Wish';
import { createNativeSurfaceStore } from './NativeSurfaceStore';
import { forgetSurfaces } from './storedSurface';

const texts = new Map<string, string>();

beforeEach(async () => {
  jest.useFakeTimers();
  texts.clear();
  jest.spyOn(keyValueStore, 'getItem').mockImplementation(async (name) => texts.get(name) ?? null);
  jest.spyOn(keyValueStore, 'setItem').mockImplementation(async (name, text) => {
    texts.set(name, text);
  });
  await openAnother();
});
afterEach(async () => {
  await keep();
  jest.restoreAllMocks();
});

const name = '@corkel-rn/surface/native-surface-storage/12';
const wall = (title = 'Field trip') => Wall.parse(aWall({ title }));
const post = (id: number, subject = '') => Wish.parse(aWish({ id, subject }));
const section = WallSection.parse({ id: 5, title: 'A', updated_at: 0, created_at: 0, color: null });

async function openBoard(title?: string) {
  const store = createNativeSurfaceStore(wall(title));
  await jest.advanceTimersByTimeAsync(0);
  return store;
}
const keep = () => jest.advanceTimersByTimeAsync(2000);
/** Only the board that was open last comes back without the device. */
async function openAnother() {
  createNativeSurfaceStore(Wall.parse(aWall({ id: 99 })));
  await jest.advanceTimersByTimeAsync(0);
}

it('keeps a board, and begins with the copy the next time', async () => {
  const { refreshWishes, refreshWallSections, deleteWish } = (await openBoard()).getState();
  refreshWishes([post(1), post(2), post(3)]);
  refreshWallSections([section]);
  deleteWish(2);
  await keep();
  expect(
    jest.mocked(keyValueStore.setItem).mock.calls.filter(([key]) => key === name),
  ).toHaveLength(1);
  expect(JSON.parse(texts.get(name)!)).toMatchObject({
    state: { wall: { id: 12 }, wallSections: { 5: { title: 'A' } }, wishes: { 1: { id: 1 } } },
    version: 0,
  });

  await openAnother();
  const reopened = (await openBoard('Off to sea')).getState();
  expect(reopened.wall.title).toBe('Off to sea');
  expect([...reopened.wishes.keys()]).toEqual([1, 3]);
  expect(reopened.wallSections.get(5)?.title).toBe('A');
});

it('leaves no copy of a board to the next person', async () => {
  jest.spyOn(keyValueStore, 'getNames').mockImplementation(async () => [...texts.keys()]);
  jest.spyOn(keyValueStore, 'removeItem').mockImplementation(async (it) => void texts.delete(it));
  texts.set('a draft', 'stays');
  (await openBoard()).getState().refreshWishes([post(1)]);
  await keep();
  (await openBoard()).getState().addWish(post(2)); // yet to be written
  await forgetSurfaces();
  await keep();
  expect([...texts.keys()]).toEqual(['a draft']);
  expect((await openBoard()).getState().wishes.size).toBe(0);
});

it('has the board that was open last at once', async () => {
  (await openBoard()).getState().refreshWishes([post(1)]);
  await keep();
  expect(createNativeSurfaceStore(wall()).getState().wishes.size).toBe(1);
});

it('lets what the service has told meanwhile win over the copy', async () => {
  (await openBoard()).getState().refreshWishes([post(1, 'old'), post(2)]);
  await keep();
  await openAnother();

  const store = createNativeSurfaceStore(wall());
  store.getState().refreshWallSections([{ ...section, title: 'B' }]);
  store.getState().refreshWishes([post(1, 'new')]);
  await keep();
  const { wishes, wallSections } = store.getState();
  expect([wishes.size, wishes.get(1)?.subject, wallSections.get(5)?.title]).toEqual([
    1,
    'new',
    'B',
  ]);
});

it('forgets what was deleted while the board was closed', async () => {
  const first = (await openBoard()).getState();
  first.refreshWishes([post(1), post(2), post(3)]);
  first.refreshWallSections([section, { ...section, id: 6 }]);
  await keep();

  const { getState } = createNativeSurfaceStore(wall());
  await jest.advanceTimersByTimeAsync(0);
  getState().refreshWallSections([section]);
  getState().refreshWishes([post(1)]);
  expect(getState().wishes.size).toBe(3);
  // One that the app cannot read is still there.
  getState().refreshWishes([post(4)], new Set([1, 3, 4]));
  expect([...getState().wishes.keys()]).toEqual([1, 3, 4]);
  expect([...getState().wallSections.keys()]).toEqual([5]);
});

it('takes nothing from the copy for a board that has become empty', async () => {
  (await openBoard()).getState().refreshWishes([post(1)]);
  await keep();
  await openAnother();

  const { getState } = createNativeSurfaceStore(wall());
  getState().refreshWishes([], new Set());
  await keep();
  expect(getState().wishes.size).toBe(0);
});

it('reads a large copy only when the service is slow', async () => {
  texts.set(`${name}/length`, '9000000');
  const { refreshWishes } = (await openBoard()).getState();
  refreshWishes([post(1)]);
  await keep();
  expect(keyValueStore.getItem).not.toHaveBeenCalledWith(name);

  await openAnother();
  texts.set(`${name}/length`, '9000000');
  const { getState } = await openBoard();
  expect(getState().wishes.size).toBe(0);
  await keep();
  expect(getState().wishes.size).toBe(1);
});

it.each([
  ['no JSON', '{"state":'],
  ['another version', JSON.stringify({ state: { wallSections: {}, wishes: {} }, version: 1 })],
  ['no posts', JSON.stringify({ state: {}, version: 0 })],
])('does without a copy that holds %s', async (_, text) => {
  texts.set(name, text);
  expect((await openBoard()).getState().wishes.size).toBe(0);
});

it('loses only the post that it cannot read', async () => {
  const wishes = { 1: post(1), 2: { ...post(2), subject: 7 } };
  texts.set(name, JSON.stringify({ state: { wall: {}, wallSections: {}, wishes }, version: 0 }));
  expect([...(await openBoard()).getState().wishes.keys()]).toEqual([1]);
});
