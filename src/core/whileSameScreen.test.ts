/*
 * Checks which pending requests still reach their callers after the user changes screens or signs
 * out. Each case runs the same action twice, first through whileSameScreen and then through
 * whileSameUser, and compares what settled. The user state comes from a test store bound before
 * each test, and the screens come from a fake root state that `show` puts into navigationRef.
 */
import { navigationRef } from './navigation/service';
import { clearToken, setTokenOnly } from './store/appActions';
import { createTestStore } from './store/createTestStore.testing';
import type { AppStore } from './store/state';
import { bindStore } from './store/store';
import { whileSameScreen, whileSameUser } from './whileSameScreen';

type Route = { name: string; key: string; state?: { index: number; routes: Route[] } };
/**
 * The key equals the name, so showing 'Login' again counts as the same screen. A nested route sits
 * at index 0, the one the check follows downwards.
 */
const screen = (key: string, nested?: Route): Route => ({
  name: key,
  key,
  state: nested && { index: 0, routes: [nested] },
});

let store: ReturnType<typeof createTestStore>;
const show = (...routes: Route[]) =>
  (navigationRef.current = { getRootState: () => ({ routes }) } as never);

beforeEach(() => {
  store = createTestStore(function* () {});
  bindStore(store as unknown as AppStore);
  show(screen('Welcome'), screen('Login'));
});

/** Runs the action while a successful and a failed request are pending. Returns which of them still settle. */
async function getSettledRequests(action: () => void, wait = whileSameScreen) {
  const settled: string[] = [];
  const record = (text: string) => settled.push(text);
  // Both waits start before the action, because the checks remember the screen and user count at
  // the moment they are created.
  void wait(Promise.resolve('response')).then(record);
  void wait(Promise.reject('failure')).catch(record);
  action();
  // A promise that never settles can't be awaited, so let nine rounds of microtasks pass and then
  // read what was recorded.
  for (let turn = 0; turn < 9; turn += 1) await Promise.resolve();
  return settled;
}

const all = ['response', 'failure'];

it.each([
  ['who stays', () => {}, all, all],
  ['who navigates back', () => show(screen('Welcome')), [], all],
  [
    'who opens other screens',
    () => show(screen('Welcome'), screen('Login'), screen('Signup')),
    [],
    all,
  ],
  [
    'who sees a notice over the screen',
    () => show(screen('Login'), screen('OfflineScreen')),
    all,
    all,
  ],
  ['whose screen adds nested screens', () => show(screen('Login', screen('Tab'))), all, all],
  ['who signs out', () => store.dispatch(clearToken()), [], []],
  [
    'who signs in and out again',
    () => [setTokenOnly({ token: 'new' }), clearToken()].forEach(store.dispatch),
    [],
    [],
  ],
])(
  'settles only requests that still belong to the current user or screen, for a user %s',
  async (_, action, here, sameUser) => {
    expect(await getSettledRequests(action)).toEqual(here);
    // The action may have changed the screens, so restore them for the second run. The user count
    // needs no reset, since each run compares with its own starting count.
    show(screen('Welcome'), screen('Login'));
    expect(await getSettledRequests(action, whileSameUser)).toEqual(sameUser);
  },
);

it('settles requests that were sent before the first screen opened', async () => {
  // Without a navigation state there is no key to remember, so opening 'Dashboard' later doesn't
  // count as leaving.
  navigationRef.current = null;
  expect(await getSettledRequests(() => show(screen('Dashboard')))).toEqual(all);
});
