import { navigationRef } from '@/core/navigation/service';
import { initialAppState } from '@/core/store/appSlice';
import { bindStore } from '@/core/store/store';
import { handleLink } from '@/links/handleLink';
import { openURL } from '@/links/linkRouter';
import { saveOpenScreens, restoreOpenScreens } from './openScreens';

jest.mock('@/links/linkRouter', () => ({ openURL: jest.fn(() => new Promise(() => {})) }));

const dispatch = jest.fn();
const home = { name: 'DashboardContainer', key: 'home' };
const corkel = { id: 12 };
const board = { name: 'CorkelScreen', params: { corkel, oauthToken: 'run out' } };

const setRoutes = (...routes: object[]) =>
  (navigationRef.current = {
    getRootState: () => ({ routes }),
    addListener: () => () => {},
    dispatch,
  } as never);
afterEach(() => void (navigationRef.current = null));

it.each([
  [
    'reopens the board of the same user without the expired token',
    7,
    [board, { name: 'BlankModal' }],
    [],
    1,
  ],
  ['does not open the board for another user', 8, [board], [], 0],
  ['does nothing if only the dashboard was open', 7, [], [], 0],
  ['does not replace a board that a link has opened', 7, [board], [board], 0],
])('%s', async (_, nextUser, before, after, times) => {
  dispatch.mockClear();
  setRoutes(home, ...before);
  saveOpenScreens(7);
  setRoutes(home, ...after);
  await restoreOpenScreens(nextUser);
  await restoreOpenScreens(nextUser);

  const state = { index: 1, routes: [home, { name: 'CorkelScreen', params: { corkel } }] };
  expect(dispatch.mock.calls.map(([{ payload }]) => payload)).toEqual(Array(times).fill(state));
});

const callbackUrl = 'https://corkel.test/auth/google_oauth2/callback?code=one-time';

it.each([
  ['if the link has not opened a screen yet', [], null, ['older', 'older']],
  [
    'even if a sign-in provider has redirected to the app since',
    [callbackUrl],
    null,
    ['older', callbackUrl, 'older'],
  ],
  ['unless the user has followed a newer link', ['newer'], null, ['older', 'newer']],
  ['unless the sign-in was for another link', [], 'other', ['older']],
])('reopens the last link after a sign-in %s', async (_, newerLinks, url, followed) => {
  jest.mocked(openURL).mockClear();
  const app = { ...initialAppState, requestAccess: { flowType: null, url } };
  bindStore({ getState: () => ({ app, userChangeCount: 0 }), dispatch() {} } as never);
  setRoutes(home);
  void handleLink('older');
  saveOpenScreens(7);
  for (const link of newerLinks) void handleLink(link);
  await restoreOpenScreens(7);
  await new Promise(process.nextTick);
  expect(jest.mocked(openURL).mock.calls).toEqual(followed.map((link) => [link]));
});
