import { navigationRef } from './navigation/service';
import { clearToken, setTokenOnly } from './store/appActions';
import { startTask } from './store/startTask';
import type { AppStore } from './store/state';
import { bindStore } from './store/store';
import { whileHere, whileSamePerson } from './whileHere';

type Route = { name: string; key: string; state?: { index: number; routes: Route[] } };
const screen = (key: string, part?: Route): Route => ({
  name: key,
  key,
  state: part && { index: 0, routes: [part] },
});

let store: ReturnType<typeof startTask>;
const show = (...routes: Route[]) =>
  (navigationRef.current = { getRootState: () => ({ routes }) } as never);

beforeEach(() => {
  store = startTask(function* () {});
  bindStore(store as unknown as AppStore);
  show(screen('Welcome'), screen('Login'));
});

/** What an answer and a failure do that come after something has happened. */
async function heardAfter(happening: () => void, wait = whileHere) {
  const heard: string[] = [];
  const hear = (text: string) => heard.push(text);
  void wait(Promise.resolve('answer')).then(hear);
  void wait(Promise.reject('failure')).catch(hear);
  happening();
  for (let turn = 0; turn < 9; turn += 1) await Promise.resolve();
  return heard;
}

const all = ['answer', 'failure'];

it.each([
  ['who stays', () => {}, all, all],
  ['who goes back', () => show(screen('Welcome')), [], all],
  ['who goes on', () => show(screen('Welcome'), screen('Login'), screen('Signup')), [], all],
  ['who sees a notice', () => show(screen('Login'), screen('OfflineScreen')), all, all],
  ['whose screen gets its parts', () => show(screen('Login', screen('Tab'))), all, all],
  ['who signs out', () => store.dispatch(clearToken()), [], []],
  [
    'who signs in and out again',
    () => [setTokenOnly({ token: 'new' }), clearToken()].forEach(store.dispatch),
    [],
    [],
  ],
])('whoever asked and %s hears %j', async (_, happening, here, samePerson) => {
  expect(await heardAfter(happening)).toEqual(here);
  show(screen('Welcome'), screen('Login'));
  expect(await heardAfter(happening, whileSamePerson)).toEqual(samePerson);
});

it('what was asked before the first screen stood belongs to that screen', async () => {
  navigationRef.current = null;
  expect(await heardAfter(() => show(screen('Dashboard')))).toEqual(all);
});
