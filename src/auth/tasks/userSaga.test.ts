import { exchange } from '@/core/connection/exchange';
import * as app from '@/core/store/appActions';
import { RNSecureStorage } from '@/core/store/secureToken';
import { showSystemAlert } from '@/platform/systemAlert';
import { settle, startSignInTask } from './startSignInTask';
import { watchUserSaga } from './userSaga';

jest.mock('@/platform/systemAlert', () => ({ showSystemAlert: jest.fn() }));

const ada = { id: 7, username: 'ada' };
const genericAlert = ['Oops!', 'Something went wrong. Please try again.'];
const alerts = () => jest.mocked(showSystemAlert).mock.calls.map((call) => call.slice(0, 2));

const secureStore = {
  token: null as string | null,
  read: jest.spyOn(RNSecureStorage, 'getToken'),
  write: jest.spyOn(RNSecureStorage, 'setToken'),
  clear: jest.spyOn(RNSecureStorage, 'clearToken'),
};

beforeEach(() => {
  jest.clearAllMocks();
  jest.spyOn(console, 'warn').mockReturnValue();
  secureStore.token = null;
  secureStore.read.mockImplementation(async () => secureStore.token);
  secureStore.write.mockImplementation(async (token) => void (secureStore.token = token));
  secureStore.clear.mockImplementation(async () => void (secureStore.token = null));
});

it('makes a signed-in user of a token, and keeps the token in the key store alone', async () => {
  const { dispatch, getState, asked } = startSignInTask(watchUserSaga, { '/session': ada });
  dispatch(app.setLoginProcess({ logInProcess: 'ONGOING' }));

  dispatch(app.setTokenAndUser({ token: 'new' }));
  await settle();
  expect(asked.map(({ url }) => url)).toEqual(['corkel.test/session']);
  expect(asked[0]?.headers.get('Authorization')).toBe('Bearer new');
  expect(getState().app).toMatchObject({ token: 'new', user: ada, logInProcess: 'NONE' });
  expect(secureStore.token).toBe('new');

  dispatch(app.setTokenAndUser({ token: 'new' }));
  await settle();
  expect(asked).toHaveLength(2);
  expect(secureStore.write).toHaveBeenCalledTimes(1);
});

it('does not sign in with a token that the service refuses, and says so', async () => {
  const refusal = { error: 'Unauthorized' };
  const { dispatch, getState } = startSignInTask(watchUserSaga, { '/session': refusal });
  dispatch(app.setTokenAndUser({ token: 'new' }));
  await settle();
  expect(alerts()).toEqual([genericAlert]);
  expect(getState().app).toMatchObject({ token: null, user: null, logInProcess: 'NONE' });
});

it('takes nobody for signed in whom only an old cookie names', async () => {
  const { dispatch, getState } = startSignInTask(watchUserSaga, { '/session': ada });
  dispatch(app.fetchUser());
  await settle();
  expect(getState().app.user).toBeNull();
});

it('does not bring back who signed out while the service was asked', async () => {
  const { dispatch, getState } = startSignInTask(watchUserSaga, { '/session': ada });
  dispatch(app.setTokenOnly({ token: 'old' }));
  dispatch(app.fetchUser());
  dispatch(app.clearUser());
  dispatch(app.clearToken());
  await settle();
  expect(getState().app).toMatchObject({ token: null, user: null });
});

it('leaves a sign-in alone that begins before the old session is refused', async () => {
  const refusal = { error: 'Unauthorized' };
  const { dispatch, getState } = startSignInTask(watchUserSaga, { '/session': refusal });
  dispatch(app.setTokenOnly({ token: 'old' }));
  const { person } = getState();
  dispatch(app.fetchUser());
  dispatch(app.setLoginProcess({ logInProcess: 'ONGOING' }));
  await settle();
  expect(alerts()).toEqual([]);
  expect(getState()).toMatchObject({ person, app: { logInProcess: 'ONGOING' } });
});

it.each([
  [401, 'Bearer run out', 1],
  [401, 'Bearer of somebody before', 0],
  [403, 'Bearer run out', 0],
])(
  'after a %i for "%s" it asks %i times who is signed in',
  async (status, Authorization, times) => {
    const { dispatch, asked } = startSignInTask(watchUserSaga, { '/session': ada });
    dispatch(app.setUser({ user: ada }));
    dispatch(app.setTokenOnly({ token: 'run out' }));
    const answer = globalThis.fetch;
    globalThis.fetch = async (address, request) =>
      String(address).endsWith('/walls') ? new Response('', { status }) : answer(address, request);
    await exchange('https://corkel.test/walls', { headers: { Authorization } }, () => {});
    await settle();
    expect(asked.filter(({ url }) => url.endsWith('/session'))).toHaveLength(times);
  },
);

it.each([
  ['no network', {}, 'Please check your internet connection and try again'],
  [
    'a page instead of a user',
    { '/session': '<html>' },
    'There was an issue with your request. Please try again later!',
  ],
])('says so when there is %s, and keeps the token', async (_, answers, message) => {
  const { dispatch, getState } = startSignInTask(watchUserSaga, answers);
  dispatch(app.setTokenAndUser({ token: 'new' }));
  await settle();
  expect(alerts()).toEqual([['Oops!', message]]);
  expect(getState().app).toMatchObject({ token: 'new', user: null, logInProcess: 'NONE' });
});

it('tells nobody when a look that nobody asked for gets no answer', async () => {
  const { dispatch, getState } = startSignInTask(watchUserSaga, {});
  dispatch(app.setUser({ user: ada }));
  dispatch(app.setTokenOnly({ token: 'old' }));
  dispatch(app.fetchUser({ isQuiet: true }));
  await settle();
  expect(alerts()).toEqual([]);
  expect(getState().app).toMatchObject({ token: 'old', user: ada });
});

it.each([app.clearToken, app.masterReset])(
  'clears the key store once on %p',
  async (sayGoodbye) => {
    const { dispatch } = startSignInTask(watchUserSaga, {});
    secureStore.token = 'old';
    dispatch(sayGoodbye());
    await settle();
    expect(secureStore.token).toBeNull();
    dispatch(sayGoodbye());
    await settle();
    expect(secureStore.clear).toHaveBeenCalledTimes(1);
  },
);

it('goes on after the key store refused', async () => {
  const { dispatch, getState } = startSignInTask(watchUserSaga, { '/session': ada });
  secureStore.read.mockRejectedValueOnce(new Error('locked'));
  dispatch(app.setTokenAndUser({ token: 'first' }));
  await settle();
  expect(getState().app).toMatchObject({ token: 'first', user: ada });
  dispatch(app.setTokenAndUser({ token: 'second' }));
  await settle();
  expect(secureStore.token).toBe('second');
});

describe('a managed device', () => {
  const device = { host: 'corkel.test', user: 'ada@corkel.test', hash: 'digest' };
  const exchange = { type: 'EXCHANGE_MDM_TOKEN', CONFIG: device };
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  it('signs in whoever it names', async () => {
    const answers = { '/auth/mdm_exchange': { access_token: 'managed' }, '/session': ada };
    const { dispatch, getState } = startSignInTask(watchUserSaga, answers);
    dispatch(exchange);
    await settle();
    expect(getState().app).toMatchObject({ token: 'managed', user: ada });
  });

  it.each([
    ['refused', { '/auth/mdm_exchange': { error: 'Not managed' } }],
    ['offline', {}],
  ])('explains itself a little later when it is %s', async (_, answers) => {
    const { dispatch, getState } = startSignInTask(watchUserSaga, answers);
    dispatch(exchange);
    await settle();
    expect(alerts()).toEqual([genericAlert]);
    await jest.advanceTimersByTimeAsync(3000);
    expect(alerts()[1]).toEqual([
      'Login failed',
      'The token you are using to sign in is no longer valid.',
    ]);
    expect(getState().app.token).toBeNull();
  });
});

it.each([
  [{ access_token: 'traded' }, 'traded', []],
  [{ error: 'invalid_grant', error_description: 'Used' }, null, [genericAlert]],
  [{}, null, [genericAlert]],
  ['<html>', null, [genericAlert]],
])('answers a bare code with %j', async (reply, token, shown) => {
  const answers = { '/oauth/token': reply, '/session': ada };
  const { dispatch, getState } = startSignInTask(watchUserSaga, answers);
  dispatch({ type: 'OAUTH2_AUTHENTICATE', code: 'code' });
  await settle();
  expect(getState().app).toMatchObject({ token, logInProcess: 'NONE' });
  expect(alerts()).toEqual(shown);
});
