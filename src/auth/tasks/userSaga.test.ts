import { fetchAndRead } from '@/core/connection/fetchAndRead';
import * as app from '@/core/store/appActions';
import { RNSecureStorage } from '@/core/store/secureToken';
import { showSystemAlert } from '@/platform/systemAlert';
import { waitForSaga, startSignInTask } from './startSignInTask.testing';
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

it('fetches the user for a new token, and writes the token to the secure store only once', async () => {
  const { dispatch, getState, sentRequests } = startSignInTask(watchUserSaga, { '/session': ada });
  dispatch(app.setLoginProcess({ logInProcess: 'ONGOING' }));

  dispatch(app.setTokenAndUser({ token: 'new' }));
  await waitForSaga();
  expect(sentRequests.map(({ url }) => url)).toEqual(['corkel.test/session']);
  expect(sentRequests[0]?.headers.get('Authorization')).toBe('Bearer new');
  expect(getState().app).toMatchObject({ token: 'new', user: ada, logInProcess: 'NONE' });
  expect(secureStore.token).toBe('new');

  dispatch(app.setTokenAndUser({ token: 'new' }));
  await waitForSaga();
  expect(sentRequests).toHaveLength(2);
  expect(secureStore.write).toHaveBeenCalledTimes(1);
});

it('shows an alert instead of signing in when the service refuses the token', async () => {
  const refusal = { error: 'Unauthorized' };
  const { dispatch, getState } = startSignInTask(watchUserSaga, { '/session': refusal });
  dispatch(app.setTokenAndUser({ token: 'new' }));
  await waitForSaga();
  expect(alerts()).toEqual([genericAlert]);
  expect(getState().app).toMatchObject({ token: null, user: null, logInProcess: 'NONE' });
});

it('does not sign in a user without a token, even if an old cookie identifies one', async () => {
  const { dispatch, getState } = startSignInTask(watchUserSaga, { '/session': ada });
  dispatch(app.fetchUser());
  await waitForSaga();
  expect(getState().app.user).toBeNull();
});

it('ignores the fetched user if they have since signed out', async () => {
  const { dispatch, getState } = startSignInTask(watchUserSaga, { '/session': ada });
  dispatch(app.setTokenOnly({ token: 'old' }));
  dispatch(app.fetchUser());
  dispatch(app.clearUser());
  dispatch(app.clearToken());
  await waitForSaga();
  expect(getState().app).toMatchObject({ token: null, user: null });
});

it('does not interrupt a new sign-in when the old session is refused', async () => {
  const refusal = { error: 'Unauthorized' };
  const { dispatch, getState } = startSignInTask(watchUserSaga, { '/session': refusal });
  dispatch(app.setTokenOnly({ token: 'old' }));
  const { userChangeCount } = getState();
  dispatch(app.fetchUser());
  dispatch(app.setLoginProcess({ logInProcess: 'ONGOING' }));
  await waitForSaga();
  expect(alerts()).toEqual([]);
  expect(getState()).toMatchObject({ userChangeCount, app: { logInProcess: 'ONGOING' } });
});

it.each([
  [401, 'Bearer run out', 1],
  [401, 'Bearer of another user', 0],
  [403, 'Bearer run out', 0],
])(
  'checks the session only if the service refuses the current token: status %i for "%s", %i checks',
  async (status, Authorization, times) => {
    const { dispatch, sentRequests } = startSignInTask(watchUserSaga, { '/session': ada });
    dispatch(app.setUser({ user: ada }));
    dispatch(app.setTokenOnly({ token: 'run out' }));
    const originalFetch = globalThis.fetch;
    globalThis.fetch = async (address, request) =>
      String(address).endsWith('/walls')
        ? new Response('', { status })
        : originalFetch(address, request);
    await fetchAndRead('https://corkel.test/walls', { headers: { Authorization } }, () => {});
    await waitForSaga();
    expect(sentRequests.filter(({ url }) => url.endsWith('/session'))).toHaveLength(times);
  },
);

it.each([
  ['no network', {}, 'Please check your internet connection and try again'],
  [
    'a web page instead of a user',
    { '/session': '<html>' },
    'There was an issue with your request. Please try again later!',
  ],
])('shows an alert when there is %s, and keeps the token', async (_, responses, message) => {
  const { dispatch, getState } = startSignInTask(watchUserSaga, responses);
  dispatch(app.setTokenAndUser({ token: 'new' }));
  await waitForSaga();
  expect(alerts()).toEqual([['Oops!', message]]);
  expect(getState().app).toMatchObject({ token: 'new', user: null, logInProcess: 'NONE' });
});

it('shows no alert when a background update of the user fails', async () => {
  const { dispatch, getState } = startSignInTask(watchUserSaga, {});
  dispatch(app.setUser({ user: ada }));
  dispatch(app.setTokenOnly({ token: 'old' }));
  dispatch(app.fetchUser({ isQuiet: true }));
  await waitForSaga();
  expect(alerts()).toEqual([]);
  expect(getState().app).toMatchObject({ token: 'old', user: ada });
});

it.each([app.clearToken, app.masterReset])(
  'clears the secure store only once on %p',
  async (createAction) => {
    const { dispatch } = startSignInTask(watchUserSaga, {});
    secureStore.token = 'old';
    dispatch(createAction());
    await waitForSaga();
    expect(secureStore.token).toBeNull();
    dispatch(createAction());
    await waitForSaga();
    expect(secureStore.clear).toHaveBeenCalledTimes(1);
  },
);

it('clears the token when the user signs out, even if the secure store cannot read it', async () => {
  const { dispatch } = startSignInTask(watchUserSaga, {});
  secureStore.token = 'old';
  secureStore.read.mockRejectedValue(new Error('locked'));
  dispatch(app.clearToken());
  await waitForSaga();
  expect(secureStore.token).toBeNull();
});

it('keeps the next user’s token if they sign in before the previous sign-out has read the secure store', async () => {
  const { dispatch } = startSignInTask(watchUserSaga, {});
  let failToRead = (_error: Error) => {};
  secureStore.read.mockImplementationOnce(
    () => new Promise((_resolve, reject) => (failToRead = reject)),
  );
  dispatch(app.clearToken());
  dispatch(app.setTokenOnly({ token: 'new' }));
  await waitForSaga();
  failToRead(new Error('locked'));
  await waitForSaga();
  expect(secureStore.token).toBe('new');
});

it('signs in even if the secure store fails, and stores the next token', async () => {
  const { dispatch, getState } = startSignInTask(watchUserSaga, { '/session': ada });
  secureStore.read.mockRejectedValueOnce(new Error('locked'));
  dispatch(app.setTokenAndUser({ token: 'first' }));
  await waitForSaga();
  expect(getState().app).toMatchObject({ token: 'first', user: ada });
  dispatch(app.setTokenAndUser({ token: 'second' }));
  await waitForSaga();
  expect(secureStore.token).toBe('second');
});

describe('a managed device', () => {
  const device = { host: 'corkel.test', user: 'ada@corkel.test', hash: 'digest' };
  const exchange = { type: 'EXCHANGE_MDM_TOKEN', CONFIG: device };
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  it('signs in the user named by the device management', async () => {
    const responses = { '/auth/mdm_exchange': { access_token: 'managed' }, '/session': ada };
    const { dispatch, getState } = startSignInTask(watchUserSaga, responses);
    dispatch(exchange);
    await waitForSaga();
    expect(getState().app).toMatchObject({ token: 'managed', user: ada });
  });

  it.each([
    ['the service refuses the device', { '/auth/mdm_exchange': { error: 'Not managed' } }],
    ['the device is offline', {}],
  ])('explains the failed login after three seconds when %s', async (_, responses) => {
    const { dispatch, getState } = startSignInTask(watchUserSaga, responses);
    dispatch(exchange);
    await waitForSaga();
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
])('when the reply to a code exchange is %j, the token is %j', async (reply, token, shown) => {
  const responses = { '/oauth/token': reply, '/session': ada };
  const { dispatch, getState } = startSignInTask(watchUserSaga, responses);
  dispatch({ type: 'OAUTH2_AUTHENTICATE', code: 'code' });
  await waitForSaga();
  expect(getState().app).toMatchObject({ token, logInProcess: 'NONE' });
  expect(alerts()).toEqual(shown);
});
