import { navigate } from '@/core/navigation/service';
import * as app from '@/core/store/appActions';
import AlertModule from '@/ui/dialogs/AlertDialogContainer';
import { watchAuthServicesSaga } from './authServicesSaga';
import { waitForSaga, startSignInTask } from './startSignInTask.testing';

jest.mock('@/core/navigation/service', () => ({
  ...jest.requireActual('@/core/navigation/service'),
  navigate: jest.fn(),
}));

const showAlert = jest.spyOn(AlertModule, 'showAlert');
const now = 1_700_000_000_000;

beforeEach(() => {
  jest.clearAllMocks();
  jest.spyOn(Date, 'now').mockReturnValue(now);
});

const apple = {
  authorizationCode: 'one-time',
  identityToken: 'identity',
  firstName: 'Ada',
  authType: 'signup',
  tenantId: 5,
} as const;
const token = { '/oauth/token': { access_token: 'new' } };

const providers = {
  Apple: [
    app.authenticateApple({ data: apple }),
    { '/auth/apple/exchange/signup': { access_token: 'new' } },
    { auth_code: 'one-time', id_token: 'identity', first_name: 'Ada', tenant_id: 5 },
  ],
  Google: [
    app.authenticateGoogle({ code: 'google', tenantId: 5 }),
    { '/auth/google_oauth2/exchange': { code: 'traded' }, ...token },
    { auth_code: 'google', tenant_id: 5, signature: 'development-google-signature' },
  ],
  Microsoft: [
    app.authenticateMicrosoft({ token: 'microsoft', tenantId: 5 }),
    { '/auth/ms_graph/exchange': { code: 'traded' }, ...token },
    { ms_token: 'microsoft', tenant_id: 5, signature: 'development-microsoft-signature' },
  ],
  Skoletube: [
    app.authenticateSkoletube({ key: 'key', tenantId: 1 }),
    { '/auth/skoletube/exchange': { access_token: 'traded' }, ...token },
    { skoletube_key: 'key', tenant_id: 1, expiry: now + 120_000 },
  ],
} as const;

it.each(Object.entries(providers))('signs in with %s', async (_, [action, responses, body]) => {
  const { dispatch, getState, sentRequests, acceptedTokens } = startSignInTask(
    watchAuthServicesSaga,
    responses,
  );
  dispatch(action);
  expect(getState().app.logInProcess).toBe('ONGOING');
  await waitForSaga();
  expect(sentRequests[0]?.body).toMatchObject(body);
  if (sentRequests[1])
    expect(Object.fromEntries(sentRequests[1].body)).toMatchObject({ code: 'traded' });
  expect(acceptedTokens).toEqual(['new']);
});

const generic = 'Something went wrong. Please try again.';

it.each([
  ['Apple', { '/auth/apple/exchange/signup': { error: 'No such account' } }, 'No such account'],
  ['Apple', { '/auth/apple/exchange/signup': {} }, generic],
  [
    'Google',
    {
      '/auth/google_oauth2/exchange': {},
      '/oauth/token': { error: 'invalid_grant', error_description: 'The code was used' },
    },
    'The code was used',
  ],
  [
    'Microsoft',
    { '/auth/ms_graph/exchange': '<html>' },
    'There was an issue with your request. Please try again later!',
  ],
  ['Skoletube', {}, 'Please check your internet connection and try again'],
] as const)('shows why signing in with %s failed: %j', async (provider, responses, message) => {
  const { dispatch, getState, acceptedTokens } = startSignInTask(watchAuthServicesSaga, responses);
  dispatch(providers[provider][0]);
  await waitForSaga();
  expect(showAlert.mock.calls).toEqual([[expect.objectContaining({ title: 'Oops!', message })]]);
  expect(getState().app.logInProcess).toBe('NONE');
  expect(acceptedTokens).toEqual([]);
});

it.each([
  ['Google', ['DeleteAccountScreen'], []],
  ['Skoletube', [], ['new']],
] as const)(
  'after an identity check with %s, opens the screens %j and signs in with the tokens %j',
  async (provider, opened, tokens) => {
    const [{ type, payload }, responses] = providers[provider];
    const { dispatch, getState, acceptedTokens } = startSignInTask(watchAuthServicesSaga, {
      ...responses,
      '/session': { id: 7 },
    });
    dispatch(app.setUser({ user: { id: 7 } }));
    dispatch(app.setTokenOnly({ token: 'old' }));
    dispatch({ type, payload: { ...payload, loginMode: 'accountDeletion' } });
    await waitForSaga();
    expect(jest.mocked(navigate).mock.calls.map(([route]) => route)).toEqual(opened);
    expect(acceptedTokens).toEqual(tokens);
    expect(getState().app.token).toBe('old');
  },
);
