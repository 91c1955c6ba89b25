import * as app from '@/core/store/appActions';
import { navigate } from '@/core/navigation/service';
import { showSystemAlert } from '@/platform/systemAlert';
import { waitForSaga, startSignInTask } from './startSignInTask.testing';
import { watchPasswordSaga } from './passwordSaga';

jest.mock('@/core/navigation/service', () => ({
  ...jest.requireActual('@/core/navigation/service'),
  navigate: jest.fn(),
}));
jest.mock('@/platform/systemAlert', () => ({ showSystemAlert: jest.fn() }));

const alerts = () => jest.mocked(showSystemAlert).mock.calls.map(([, message]) => message);
const now = 1_700_000_000_000;

const outage = () => new Response('{"error":"Internal error"}', { status: 500 });
const outageAlert = 'There was an issue with your request. Please try again later!';

beforeEach(() => {
  jest.clearAllMocks();
  jest.spyOn(console, 'warn').mockReturnValue();
  jest.spyOn(Date, 'now').mockReturnValue(now);
});

describe('organisation lookup', () => {
  const riverside = { id: 5, name: 'Riverside', domain_name: 'riverside.corkel.test' };
  const loginMethods = [{ name: 'password' }, { name: 'google' }];
  const services = { data: { attributes: { login_methods: loginMethods } } };
  const responses = { '/api/tenants': [riverside], '/api/auth/app_login': services };

  /** Looks up an organisation. `calls` contains what the screen's callbacks received, in order. */
  async function lookUp(tenantedHost: string, usedResponses: Record<string, unknown> = responses) {
    const { dispatch, getState, sentRequests } = startSignInTask(watchPasswordSaga, usedResponses);
    const calls: unknown[] = [];
    dispatch(
      app.getTenantDetails({
        tenantedHost,
        handleSuccessReply: (tenant) => calls.push(tenant, getState().app.tenantedHostName),
        setInvalidDomain: () => calls.push('invalid'),
      }),
    );
    await waitForSaga();
    return { calls, sentRequests, tenantedHostName: getState().app.tenantedHostName };
  }

  it('selects the organisation, and then returns it with its sign-in methods', async () => {
    const { calls, sentRequests } = await lookUp('riverside');
    expect(calls).toEqual([{ ...riverside, loginMethods }, riverside.domain_name]);
    expect(sentRequests[1]?.url).toBe('riverside.corkel.test/api/auth/app_login');
    expect([...sentRequests[0]!.headers.keys()]).toEqual([
      'content-type',
      'user-agent',
      'x-application-agent',
    ]);
  });

  it.each([
    ['riverside', 'riverside.corkel.test'],
    ['riverside.corkel.test', 'riverside.corkel.test'],
    ['riverside.corkel-dev.test', 'riverside.corkel-dev.test'],
    ['a&b', 'a%26b.corkel.test'],
  ])('looks up the organisation "%s" by the host %s', async (typed, host) => {
    const { sentRequests } = await lookUp(typed);
    expect(sentRequests[0]?.url).toContain(`/api/tenants?subdomain=${host}&client_id=`);
  });

  it.each([
    ['', responses, [], 'Please enter a valid host name.'],
    ['river side', responses, [], 'Please enter a valid host name.'],
    ['unknown', { '/api/tenants': [] }, ['invalid'], undefined],
    ['refused', { '/api/tenants': { error: 'No' } }, ['invalid'], undefined],
    ['offline', {}, [], 'Please check your internet connection and try again'],
    ['failing', { '/api/tenants': outage() }, [], outageAlert],
    [
      'without-login-methods',
      { ...responses, '/api/auth/app_login': { error: 'No' } },
      [],
      'Something went wrong. Please try again',
    ],
  ])('selects no organisation for "%s"', async (typed, usedResponses, expected, message) => {
    const { calls, tenantedHostName } = await lookUp(typed, usedResponses);
    expect(calls).toEqual(expected);
    expect(alerts()).toEqual(message ? [message] : []);
    expect(tenantedHostName).toBeNull();
  });
});

it('does not notify a screen whose request was replaced by a newer one', async () => {
  const { dispatch } = startSignInTask(watchPasswordSaga, { '/api/tenants': [] });
  const screens = [jest.fn(), jest.fn()] as const;
  for (const notify of screens) {
    dispatch(
      app.getTenantDetails({
        tenantedHost: 'riverside',
        handleSuccessReply: notify,
        setInvalidDomain: () => notify('invalid'),
      }),
    );
  }
  await waitForSaga();
  expect(screens.map((notify) => notify.mock.calls)).toEqual([[], [['invalid']]]);
});

describe('lookup of an account’s sign-in methods', () => {
  const services = { data: { attributes: { loginMethods: [{ name: 'apple' }] } } };
  const noUser = { errors: [{ status: '404', title: 'User not found', code: 'NO_USER' }] };

  it.each([
    ['an account', services, ['success', services], []],
    ['no account', noUser, ['failure', noUser], []],
    ['a failed request', undefined, [], ['Please check your internet connection and try again']],
    ['an outage', outage(), [], [outageAlert]],
  ])('reports %s', async (_, reply, expected, shown) => {
    const responses = reply && { '/api/auth/app_login': reply };
    const { dispatch, sentRequests } = startSignInTask(watchPasswordSaga, responses ?? {});
    const calls: unknown[] = [];
    dispatch(
      app.authenticateServices({
        email: 'ada+1@corkel.test',
        handleSuccessReply: (response) => calls.push('success', response),
        handleFailureReply: (response) => void calls.push('failure', response),
      }),
    );
    await waitForSaga();
    expect(sentRequests[0]?.url).toMatch(/app_login\?email_or_username=ada%2B1%40corkel.test$/);
    expect(calls).toEqual(expected);
    expect(alerts()).toEqual(shown);
  });
});

const refusal = { error: 'The password is wrong.', errorCode: 'WRONG_PASSWORD' };
const handleError = jest.fn();

describe.each([
  [
    'a login',
    '/api/auth/app_login',
    { access_token: 'new' },
    () => app.authenticateUser(null, 5, 'ada', 'secret', undefined, handleError),
  ],
  [
    'a signup',
    '/api/auth/app_signup',
    { credentials: { access_token: 'new' } },
    () => app.signupUser(5, 'ada', 'secret', handleError),
  ],
])('%s', (_, path, success, send) => {
  it('signs in with the token from the service', async () => {
    const { dispatch, sentRequests, acceptedTokens } = startSignInTask(watchPasswordSaga, {
      [path]: success,
    });
    dispatch(send());
    await waitForSaga();
    expect(sentRequests[0]).toMatchObject({
      method: 'POST',
      body: { email: 'ada', password: 'secret', tenant_id: 5, expiry: now + 1_000_000 },
    });
    expect(sentRequests[0]?.headers.has('Authorization')).toBe(false);
    expect(acceptedTokens).toEqual(['new']);
  });

  it('passes a refusal to the screen without showing an alert', async () => {
    const { dispatch } = startSignInTask(watchPasswordSaga, { [path]: refusal });
    dispatch(send());
    await waitForSaga();
    expect(handleError.mock.calls).toEqual([[refusal]]);
    expect(alerts()).toEqual([]);
  });

  it('shows an alert when the request fails, and does not report a refusal', async () => {
    const { dispatch } = startSignInTask(watchPasswordSaga, {});
    dispatch(send());
    await waitForSaga();
    expect(alerts()).toEqual(['Please check your internet connection and try again']);
    expect(handleError).not.toHaveBeenCalled();
  });
});

it('verifies the identity without signing in', async () => {
  const responses = { '/api/auth/app_login': { access_token: 'fresh' }, '/session': { id: 7 } };
  const { dispatch, acceptedTokens } = startSignInTask(watchPasswordSaga, responses);
  dispatch(app.authenticateUser({ id: 7 }, 1, 'ada', 'secret', 'accountDeletion', handleError));
  await waitForSaga();
  expect(navigate).toHaveBeenCalledWith('DeleteAccountScreen', { token: 'fresh' });
  expect(acceptedTokens).toEqual([]);
});
