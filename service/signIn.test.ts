/*
 * Tests several ways to sign in against a running service: the browser form with a code exchange,
 * the password API, outside providers and managed devices. Successful attempts end with a token,
 * which is often tried out on the session route, and failed ones with an error code or status. The
 * helpers send a complete, valid request by default, and a test overrides just the field it is
 * about. That way a refusal can be traced to that one field.
 */
import { createHash } from 'node:crypto';
import {
  googleSignature,
  microsoftClientId,
  microsoftClientSecret,
  microsoftSignature,
} from './configuration';
import { seedPassword } from './data/users';
import { deviceHash } from './routes/providerSignIn';
import { registeredApp, startTestService } from './startTestService.testing';

const service = startTestService();
/**
 * These two exist as soon as the function returns. The address is filled in before the first test,
 * so it has to be read later, inside a function.
 */
const { fetchJson, send } = service;

describe('signing in with the browser', () => {
  // The login sends only the SHA-256 hash of this text, and the exchange sends the text itself.
  // The service can then tell that both come from the same attempt.
  const verifier = 'a-verifier-that-only-this-attempt-knows-0123456789';

  const logIn = ({ redirectUri = `${service.address}/`, password = seedPassword } = {}) => {
    const query = new URLSearchParams({
      client_id: registeredApp.client_id,
      redirect_uri: redirectUri,
      response_type: 'code',
      state: 'state-1',
      code_challenge: createHash('sha256').update(verifier).digest('base64url'),
      code_challenge_method: 'S256',
    });
    // The capital letters are deliberate input: the login has to find the account regardless of
    // case.
    const body = new URLSearchParams({ email: 'Ada@Corkel.test', password });
    return send(`/auth/login?${query}`, { body });
  };

  async function newCode() {
    // The reply is a redirect that send doesn't follow, so the code can be read from its Location
    // header.
    const location = new URL((await logIn()).headers.get('location')!);
    expect(location.searchParams.get('state')).toBe('state-1');
    return location.searchParams.get('code')!;
  }

  // The fields come last in the body and replace the defaults, so passing another client_id is
  // enough to pose as a different app.
  const exchange = (fields: Record<string, string>) =>
    send('/auth/app_pkce_token', {
      body: new URLSearchParams({
        ...registeredApp,
        code_verifier: verifier,
        grant_type: 'authorization_code',
        ...fields,
      }),
    });

  it('exchanges each code for a token only once', async () => {
    const code = await newCode();
    const { access_token: token } = await (await exchange({ code })).json();
    const headers = { authorization: `Bearer ${token}` };
    expect(await fetchJson('/session', { headers })).toMatchObject({ id: 7, short_name: 'Ada' });
    // The same request as before, with the same code, now fails because the first exchange used it
    // up.
    expect((await exchange({ code })).status).toBe(400);
  });

  // Each row spoils one value and uses a fresh code, so an old code can't be the cause of the
  // refusal. The first column only names the test.
  it.each([
    ['a wrong verifier', { code_verifier: 'another' }],
    ['another app', { client_id: 'another' }],
    ['a wrong secret', { client_secret: 'guessed' }],
  ])('returns no token for %s', async (_, fields) => {
    expect((await exchange({ code: await newCode(), ...fields })).ok).toBe(false);
  });

  it('returns no token for an expired code', async () => {
    const code = await newCode();
    // The service runs in the same process, so this moves its clock too, by 3,600,000 ms or one
    // hour. The spy still returns the real time while the argument is calculated.
    const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 3_600_000);
    expect((await exchange({ code })).status).toBe(400);
    // Without this, the clock would stay frozen an hour ahead for the tests that follow.
    clock.mockRestore();
  });

  // The last row shows that starting with the app's scheme is not enough: the address has to match
  // as a whole.
  it.each([
    ['corkel://', 303],
    ['https://foreign.test/', 400],
    ['corkel://evil', 400],
  ])('sends a code only to the app: %s returns status %i', async (redirectUri, status) => {
    expect((await logIn({ redirectUri })).status).toBe(status);
  });

  it('shows the form again after a wrong password', async () => {
    const reply = await logIn({ password: 'wrong' });
    expect(reply.status).toBe(422);
    expect(await reply.text()).toContain('do not match');
  });
});

describe('signing in with a password', () => {
  const logIn = (fields: object) =>
    fetchJson('/api/auth/app_login', {
      body: { ...registeredApp, expiry: Date.now() + 60_000, tenant_id: 1, ...fields },
    });

  // The empty password must not count as equal to a missing one. The last account exists, but the
  // request names tenant 1, so the answer is the same as for an unknown address.
  it.each([
    ['nobody@corkel.test', seedPassword, 'NO_USER'],
    ['sam@corkel.test', seedPassword, 'SUSPENDED_ACCOUNT'],
    ['ada@corkel.test', 'guessed', 'WRONG_PASSWORD'],
    ['grace@corkel.test', '', 'WRONG_PASSWORD'], // has no password, signs in with Google
    ['helen@acme.corkel.test', seedPassword, 'NO_USER'], // belongs to an organisation
  ])('refuses %s with the password "%s": %s', async (email, password, code) => {
    expect(await logIn({ email, password })).toMatchObject({ error_code: code });
  });

  it('rejects an expired request', async () => {
    // One millisecond in the past is enough. Username and password are right, which leaves the
    // expiry as the reason.
    const reply = await logIn({ email: 'ada', password: seedPassword, expiry: Date.now() - 1 });
    expect(reply).not.toHaveProperty('access_token');
  });

  it('lets a new account sign in', async () => {
    const account = { email: 'new@example.org', password: 'long enough' };
    // The same body is sent twice. The first time it creates the account, and the second time its
    // address is taken.
    const body = { ...registeredApp, ...account, expiry: Date.now() + 60_000, tenant_id: 1 };
    expect(await fetchJson('/api/auth/app_signup', { body })).toHaveProperty(
      'credentials.access_token',
    );
    expect(await logIn(account)).toHaveProperty('access_token');
    expect(await fetchJson('/api/auth/app_signup', { body })).toMatchObject({
      error_code: 'EMAIL_ALREADY_IN_USE',
    });
  });
});

describe('signing in with a provider', () => {
  /** Chooses an account on the provider's page. Returns the message that the page then sends to the app. */
  async function choose(path: string, account: string) {
    const page = await (await send(path, { body: new URLSearchParams({ account }) })).text();
    // Captures a JavaScript string literal, including its quotes. If the page has no message, the
    // match is null and the destructuring throws, which fails the test.
    const [, text] = /const message = (".*");/.exec(page)!;
    // The message is encoded twice. The inner call turns the literal into JSON text, and the outer
    // one turns that text into an object.
    return JSON.parse(JSON.parse(text!));
  }

  // The last step for Google, Microsoft and Skoletube: swaps a one-time code for a token. It sends
  // multipart form data, unlike the URL-encoded exchange of the browser login.
  const exchangeCode = async (code: string) => {
    const body = new FormData();
    const fields = { ...registeredApp, redirect_uri: 'https://corkel.test/auth/oauth2_code', code };
    for (const [name, value] of Object.entries(fields)) body.append(name, value);
    return fetchJson('/oauth/token', { body });
  };

  const signInWith: Record<string, () => Promise<{ access_token: string }>> = {
    // Apple's page hands over the token directly, so no exchange follows.
    Apple: () => choose('/auth/apple?platform=android&tenant_id=1', '7'),
    Google: async () => {
      // Two swaps follow the choice of account 7: the provider's code for a code of the service,
      // and that code for a token.
      const { serverAuthCode } = await choose('/auth/google_oauth2', '7');
      const body = { signature: googleSignature, tenant_id: 1, auth_code: serverAuthCode };
      return exchangeCode((await fetchJson('/auth/google_oauth2/exchange', { body })).code);
    },
    Microsoft: async () => {
      const callback = 'https://corkel.test/auth/ms_graph/callback';
      const query = new URLSearchParams({ client_id: microsoftClientId, redirect_uri: callback });
      const page = await (await send(`/common/oauth2/v2.0/authorize?${query}`)).text();
      // Takes the code out of the callback address in the page. The code is then exchanged for a
      // provider token, the token for a code of the service, and that code for the final token.
      const [, code = ''] = /callback\?code=(\w+)/.exec(page)!;
      const secrets = { client_id: microsoftClientId, client_secret: microsoftClientSecret };
      const { access_token: token } = await fetchJson('/common/oauth2/v2.0/token', {
        body: new URLSearchParams({ ...secrets, code }),
      });
      const body = { signature: microsoftSignature, tenant_id: 1, ms_token: token };
      return exchangeCode((await fetchJson('/auth/ms_graph/exchange', { body })).code);
    },
  };

  // The names come from the keys above, so a provider added there is tested without a change here.
  it.each(Object.keys(signInWith))('returns a token for the %s account', async (provider) => {
    const { access_token: token } = await signInWith[provider]!();
    const headers = { authorization: `Bearer ${token}` };
    expect(await fetchJson('/session', { headers })).toMatchObject({ id: 7 });
  });

  it('explains why a code cannot be used again', async () => {
    const body = { ...registeredApp, skoletube_key: 'soren', expiry: Date.now() + 60_000 };
    // Despite its field name, the value here is a code, which still has to be exchanged for a
    // token.
    const { access_token: code } = await fetchJson('/auth/skoletube/exchange', { body });
    expect(await exchangeCode(code)).toHaveProperty('access_token');
    expect(await exchangeCode(code)).toMatchObject({
      error: 'invalid_grant',
      error_description: expect.any(String),
    });
  });

  it('accepts a managed device only with the right hash', async () => {
    const device = { corkel_mdm_host: 'mdm.school.test', corkel_mdm_user: 'ada@corkel.test' };
    const exchange = (hash: string) =>
      fetchJson('/auth/mdm_exchange', { body: { ...device, corkel_mdm_hash: hash } });
    // Both attempts send the same host and user, so the hash alone decides. The right one is
    // calculated from exactly these two values.
    expect(await exchange('guessed')).toHaveProperty('error');
    const hash = deviceHash(device.corkel_mdm_host, device.corkel_mdm_user);
    expect(await exchange(hash)).toHaveProperty('access_token');
  });
});
