/*
 * Gives the saga three replies in turn, a list, an error and an empty list, and compares the whole
 * share state after each.
 */
import { WallApi } from '@/api/boards/WallApi';
import { createTestStore } from '@/core/store/createTestStore.testing';
import { watchShareSaga } from './shareSaga';

it("keeps the user's boards when a later request fails", async () => {
  jest.spyOn(console, 'log').mockReturnValue();
  const fetchWalls = jest.spyOn(WallApi, 'fetchWalls');
  const { dispatch, getState } = createTestStore(watchShareSaga);
  const fetchAgain = async () => {
    dispatch({ type: 'FETCH_WALLS' });
    // The saga receives the mocked reply asynchronously, so the state may be read only after a
    // tick.
    await new Promise(process.nextTick);
    return getState().share;
  };

  fetchWalls.mockResolvedValueOnce({ response: [{ id: 1 }, { id: 2 }] });
  const kept = { walls: [{ id: 1 }, { id: 2 }], pickedWall: { id: 1 } };
  expect(await fetchAgain()).toEqual(kept);
  fetchWalls.mockResolvedValueOnce({ error: new TypeError('Network request failed') });
  expect(await fetchAgain()).toEqual(kept);
  // Unlike an error, an empty list is a valid reply and clears both the boards and the picked one.
  fetchWalls.mockResolvedValueOnce({ response: [] });
  expect(await fetchAgain()).toEqual({ walls: [], pickedWall: null });
});
