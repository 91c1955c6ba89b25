import * as app from '@/core/store/appActions';
import { navigate } from '@/core/navigation/service';
import { showSystemAlert } from '@/platform/systemAlert';
import { settle, startSignInTask } from './startSignInTask';
import { watchPasswordSaga } from './passwordSaga';

jest.mock('@/core/navigation/service', () => ({
  ...jest.requireActual('@/core/navigation/service'),
  navigate: jest.fn(),
}));
jest.mock('@/platform/systemAlert', () => ({ showSystemAlert: jest.fn() }));

const alerts = () => jest.mocked(showSystemAlert).mock.calls.map(([, message]) => message);
const now = 1_700_000_000_000;

beforeEach(() => {
  jest.clearAllMocks();
  jest.spyOn(console, 'warn').mockReturnValue();
  jest.spyOn(Date, 'now').mockReturnValue(now);
});

describe('the lookup of an organisation', () => {
  const riverside = { id: 5, name: 'Riverside', domain_name: 'riverside.corkel.test' };
  const loginMethods = [{ name: 'password' }, { name: 'google' }];
  const services = { data: { attributes: { login_methods: loginMethods } } };
  const answers = { '/api/tenants': [riverside], '/api/auth/app_login': services };

  /** Notes in which order the screen hears of what. */
  async function lookUp(tenantedHost: string, withAnswers: Record<string, unknown> = answers) {
    const { dispatch, getState, asked } = startSignInTask(watchPasswordSaga, withAnswers);
    const heard: unknown[] = [];
    dispatch(
      app.getTenantDetails({
        tenantedHost,
        handleSuccessReply: (tenant) => heard.push(tenant, getState().app.tenantedHostName),
        setInvalidDomain: () => heard.push('invalid'),
      }),
    );
    await settle();
    return { heard, asked, tenantedHostName: getState().app.tenantedHostName };
  }

  it('selects it, and then hands it over with its ways to sign in', async () => {
    const { heard, asked } = await lookUp('riverside');
    expect(heard).toEqual([{ ...riverside, loginMethods }, riverside.domain_name]);
    expect(asked[1]?.url).toBe('riverside.corkel.test/api/auth/app_login');
    expect([...asked[0]!.headers.keys()]).toEqual([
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
  ])('asks for %s as %s', async (typed, host) => {
    const { asked } = await lookUp(typed);
    expect(asked[0]?.url).toContain(`/api/tenants?subdomain=${host}&client_id=`);
  });

  it.each([
    ['', answers, [], 'Please enter a valid host name.'],
    ['river side', answers, [], 'Please enter a valid host name.'],
    ['unknown', { '/api/tenants': [] }, ['invalid'], undefined],
    ['refused', { '/api/tenants': { error: 'No' } }, ['invalid'], undefined],
    ['offline', {}, [], 'Please check your internet connection and try again'],
    [
      'silent',
      { ...answers, '/api/auth/app_login': { error: 'No' } },
      [],
      'Something went wrong. Please try again',
    ],
  ])('ends for "%s" without selecting one', async (typed, withAnswers, expected, message) => {
    const { heard, tenantedHostName } = await lookUp(typed, withAnswers);
    expect(heard).toEqual(expected);
    expect(alerts()).toEqual(message ? [message] : []);
    expect(tenantedHostName).toBeNull();
  });
});

it('tells nothing to a screen whose request was replaced', async () => {
  const { dispatch } = startSignInTask(watchPasswordSaga, { '/api/tenants': [] });
  const screens = [jest.fn(), jest.fn()] as const;
  for (const hear of screens) {
    dispatch(
      app.getTenantDetails({
        tenantedHost: 'riverside',
        handleSuccessReply: hear,
        setInvalidDomain: () => hear('invalid'),
      }),
    );
  }
  await settle();
  expect(screens.map((hear) => hear.mock.calls)).toEqual([[], [['invalid']]]);
});

describe('the question how an account signs in', () => {
  const services = { data: { attributes: { loginMethods: [{ name: 'apple' }] } } };
  const noUser = { errors: [{ status: '404', title: 'User not found', code: 'NO_USER' }] };

  it.each([
    ['an account', services, ['success', services], []],
    ['no account', noUser, ['failure', noUser], []],
    ['a failed request', undefined, [], ['Please check your internet connection and try again']],
  ])('tells the screen of %s', async (_, reply, expected, shown) => {
    const answers = reply && { '/api/auth/app_login': reply };
    const { dispatch, asked } = startSignInTask(watchPasswordSaga, answers ?? {});
    const heard: unknown[] = [];
    dispatch(
      app.authenticateServices({
        email: 'ada+1@corkel.test',
        handleSuccessReply: (answer) => heard.push('success', answer),
        handleFailureReply: (answer) => void heard.push('failure', answer),
      }),
    );
    await settle();
    expect(asked[0]?.url).toMatch(/app_login\?email_or_username=ada%2B1%40corkel.test$/);
    expect(heard).toEqual(expected);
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
  it('hands the token over', async () => {
    const { dispatch, asked, handedOver } = startSignInTask(watchPasswordSaga, { [path]: success });
    dispatch(send());
    await settle();
    expect(asked[0]).toMatchObject({
      method: 'POST',
      body: { email: 'ada', password: 'secret', tenant_id: 5, expiry: now + 1_000_000 },
    });
    expect(asked[0]?.headers.has('Authorization')).toBe(false);
    expect(handedOver).toEqual(['new']);
  });

  it('leaves a refusal to the screen', async () => {
    const { dispatch } = startSignInTask(watchPasswordSaga, { [path]: refusal });
    dispatch(send());
    await settle();
    expect(handleError.mock.calls).toEqual([[refusal]]);
    expect(alerts()).toEqual([]);
  });

  it('says that the request failed, and lets the screen go on', async () => {
    const { dispatch } = startSignInTask(watchPasswordSaga, {});
    dispatch(send());
    await settle();
    expect(alerts()).toEqual(['Please check your internet connection and try again']);
    expect(handleError).not.toHaveBeenCalled();
  });
});

it('proves who somebody is without signing in', async () => {
  const answers = { '/api/auth/app_login': { access_token: 'fresh' }, '/session': { id: 7 } };
  const { dispatch, handedOver } = startSignInTask(watchPasswordSaga, answers);
  dispatch(app.authenticateUser({ id: 7 }, 1, 'ada', 'secret', 'accountDeletion', handleError));
  await settle();
  expect(navigate).toHaveBeenCalledWith('DeleteAccountScreen', { token: 'fresh' });
  expect(handedOver).toEqual([]);
});
