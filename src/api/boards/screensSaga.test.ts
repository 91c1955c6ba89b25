import { init, update } from '@/core/store/screensSlice';
import { createTestStore } from '@/core/store/createTestStore.testing';
import { aWall } from '@/records/records.testing';
import { Wall } from '@/records/Wall';
import {
  addWishToStore,
  deleteWishFromStore,
  expandWishFromID,
  watchScreensSaga,
} from './screensSaga';

const corkel = Wall.parse(aWall());
const owner = { id: 7 };

beforeEach(() => {
  jest.spyOn(console, 'warn').mockReturnValue();
});

it("updates the user's rights when the board opens and when the user changes", () => {
  const { dispatch, getState } = createTestStore(watchScreensSaga);

  dispatch(init({ corkel, user: owner }));
  expect(getState().screens).toMatchObject({ current: 12, indexes: [12] });
  expect(getState().screens.corkels[12]).toMatchObject({
    corkel,
    isReady: true,
    isUserGuest: false,
    isUserAdmin: true,
    canShowTextEditor: true,
    luminanceName: 'dark',
    dominantColor: 'rgb(20,60,30)',
  });

  dispatch(update({ corkel, user: null }));
  expect(getState().screens.corkels[12]).toMatchObject({
    isReady: true,
    isUserGuest: true,
    isUserAdmin: false,
    canShowTextEditor: false,
  });
});

it('adds, deletes and expands posts of the current board', () => {
  const { getState } = createTestStore(function* () {
    yield* addWishToStore({ wish: { id: 1 } });
    yield* addWishToStore({ wish: { id: 2 } });
    yield* addWishToStore({ wish: { id: 3 } });
    yield* deleteWishFromStore({ id: '1' });
    yield* expandWishFromID({ id: 3 });
  });
  const posts = [{ id: 2 }, { id: 3 }];
  expect(getState().screens.corkels[0]).toEqual({
    wishes: posts,
    expandPostData: { posts, post_index: 1 },
    panel: 'expand',
  });
});
