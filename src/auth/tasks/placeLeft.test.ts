import { navigationRef } from '@/core/navigation/service';
import { rememberPlace, returnToPlace } from './placeLeft';

const dispatch = jest.fn();
const home = { name: 'DashboardContainer', key: 'home' };
const corkel = { id: 12 };
const board = { name: 'CorkelScreen', params: { corkel, oauthToken: 'run out' } };

const show = (...routes: object[]) =>
  (navigationRef.current = {
    getRootState: () => ({ routes }),
    addListener: () => () => {},
    dispatch,
  } as never);
afterEach(() => void (navigationRef.current = null));

it.each([
  ['leads back to an open board, without the old token', 7, [home, board, { name: 'BlankModal' }]],
  ['leads nobody else there', 8, [home, board]],
  ['leaves the home as it is', 7, [home]],
])('%s', async (_, nextUser, routes) => {
  dispatch.mockClear();
  show(...routes);
  rememberPlace(7);
  show(home);
  await returnToPlace(nextUser);
  await returnToPlace(nextUser);

  const isBack = nextUser === 7 && routes.length > 1;
  const state = { index: 1, routes: [home, { name: 'CorkelScreen', params: { corkel } }] };
  expect(dispatch.mock.calls.map(([{ payload }]) => payload)).toEqual(isBack ? [state] : []);
});
