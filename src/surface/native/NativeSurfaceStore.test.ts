import { keyValueStore } from '@/platform/keyValueStore';
import { aWall, aWish } from '@/records/records.testing';
import { Wall } from '@/records/Wall';
import { WallSection } from '@/records/WallSection';
import { Wish } from '@/records/Wish';
import { createNativeSurfaceStore } from './NativeSurfaceStore';
import { deleteStoredSurfaces } from './storedSurface';

const storage = new Map<string, string>();

beforeEach(async () => {
  jest.useFakeTimers();
  storage.clear();
  jest
    .spyOn(keyValueStore, 'getItem')
    .mockImplementation(async (name) => storage.get(name) ?? null);
  jest.spyOn(keyValueStore, 'setItem').mockImplementation(async (name, text) => {
    storage.set(name, text);
  });
  await openOtherBoard();
});
afterEach(async () => {
  await waitForWrite();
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
const waitForWrite = () => jest.advanceTimersByTimeAsync(2000);
/**
 * Opens another board, which replaces the tested one in memory. The tested board must then be read from local storage.
 */
async function openOtherBoard() {
  createNativeSurfaceStore(Wall.parse(aWall({ id: 99 })));
  await jest.advanceTimersByTimeAsync(0);
}

it('stores a board, and starts with the stored copy when the board is opened again', async () => {
  const { refreshWishes, refreshWallSections, deleteWish } = (await openBoard()).getState();
  refreshWishes([post(1), post(2), post(3)]);
  refreshWallSections([section]);
  deleteWish(2);
  await waitForWrite();
  expect(
    jest.mocked(keyValueStore.setItem).mock.calls.filter(([key]) => key === name),
  ).toHaveLength(1);
  expect(JSON.parse(storage.get(name)!)).toMatchObject({
    state: { wall: { id: 12 }, wallSections: { 5: { title: 'A' } }, wishes: { 1: { id: 1 } } },
    version: 0,
  });

  await openOtherBoard();
  const reopened = (await openBoard('Off to sea')).getState();
  expect(reopened.wall.title).toBe('Off to sea');
  expect([...reopened.wishes.keys()]).toEqual([1, 3]);
  expect(reopened.wallSections.get(5)?.title).toBe('A');
});

it('deletes all stored boards when the user signs out', async () => {
  jest.spyOn(keyValueStore, 'getKeys').mockImplementation(async () => [...storage.keys()]);
  jest
    .spyOn(keyValueStore, 'removeItem')
    .mockImplementation(async (key) => void storage.delete(key));
  storage.set('a draft', 'stays');
  (await openBoard()).getState().refreshWishes([post(1)]);
  await waitForWrite();
  (await openBoard()).getState().addWish(post(2)); // not written yet
  await deleteStoredSurfaces();
  await waitForWrite();
  expect([...storage.keys()]).toEqual(['a draft']);
  expect((await openBoard()).getState().wishes.size).toBe(0);
});

it('restores the last open board immediately', async () => {
  (await openBoard()).getState().refreshWishes([post(1)]);
  await waitForWrite();
  expect(createNativeSurfaceStore(wall()).getState().wishes.size).toBe(1);
});

it('prefers newer data from the service to the stored copy', async () => {
  (await openBoard()).getState().refreshWishes([post(1, 'old'), post(2)]);
  await waitForWrite();
  await openOtherBoard();

  const store = createNativeSurfaceStore(wall());
  store.getState().refreshWallSections([{ ...section, title: 'B' }]);
  store.getState().refreshWishes([post(1, 'new')]);
  await waitForWrite();
  const { wishes, wallSections } = store.getState();
  expect([wishes.size, wishes.get(1)?.subject, wallSections.get(5)?.title]).toEqual([
    1,
    'new',
    'B',
  ]);
});

it('removes posts and sections that were deleted while the board was closed', async () => {
  const first = (await openBoard()).getState();
  first.refreshWishes([post(1), post(2), post(3)]);
  first.refreshWallSections([section, { ...section, id: 6 }]);
  await waitForWrite();

  const { getState } = createNativeSurfaceStore(wall());
  await jest.advanceTimersByTimeAsync(0);
  getState().refreshWallSections([section]);
  getState().refreshWishes([post(1)]);
  expect(getState().wishes.size).toBe(3);
  // Post 3 still exists, but isn't in the list because the app can't read it.
  getState().refreshWishes([post(4)], new Set([1, 3, 4]));
  expect([...getState().wishes.keys()]).toEqual([1, 3, 4]);
  expect([...getState().wallSections.keys()]).toEqual([5]);
});

it('ignores the stored copy if the board has become empty', async () => {
  (await openBoard()).getState().refreshWishes([post(1)]);
  await waitForWrite();
  await openOtherBoard();

  const { getState } = createNativeSurfaceStore(wall());
  getState().refreshWishes([], new Set());
  await waitForWrite();
  expect(getState().wishes.size).toBe(0);
});

it('reads a large stored copy only if the service is slow', async () => {
  storage.set(`${name}/length`, '9000000');
  const { refreshWishes } = (await openBoard()).getState();
  refreshWishes([post(1)]);
  await waitForWrite();
  expect(keyValueStore.getItem).not.toHaveBeenCalledWith(name);

  await openOtherBoard();
  storage.set(`${name}/length`, '9000000');
  const { getState } = await openBoard();
  expect(getState().wishes.size).toBe(0);
  await waitForWrite();
  expect(getState().wishes.size).toBe(1);
});

it.each([
  ['invalid JSON', '{"state":'],
  ['another version', JSON.stringify({ state: { wallSections: {}, wishes: {} }, version: 1 })],
  ['no posts', JSON.stringify({ state: {}, version: 0 })],
])('ignores a stored copy with %s', async (_, text) => {
  storage.set(name, text);
  expect((await openBoard()).getState().wishes.size).toBe(0);
});

it('skips only the invalid posts of a stored copy', async () => {
  const wishes = { 1: post(1), 2: { ...post(2), subject: 7 } };
  storage.set(name, JSON.stringify({ state: { wall: {}, wallSections: {}, wishes }, version: 0 }));
  expect([...(await openBoard()).getState().wishes.keys()]).toEqual([1]);
});
