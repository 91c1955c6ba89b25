import { createHash } from 'node:crypto';
import { request as send } from 'node:http';
import { appIds, appSecret, rootHost } from './configuration';
import { seedPassword } from './data/people';
import { startService } from './service';

let service: Awaited<ReturnType<typeof startService>>;
beforeAll(async () => {
  service = await startService({ port: 0 });
});
beforeEach(() => service.control.reset());
afterAll(() => service.close());

const at = (path: string, host = rootHost) => `${service.address}/_/${host}${path}`;

const verifier = 'a-verifier-that-only-this-attempt-knows-0123456789';

async function logIn({ redirectUri = `${service.address}/`, password = seedPassword } = {}) {
  const query = new URLSearchParams({
    client_id: appIds[0]!,
    redirect_uri: redirectUri,
    response_type: 'code',
    state: 'state-1',
    code_challenge: createHash('sha256').update(verifier).digest('base64url'),
    code_challenge_method: 'S256',
  });
  return fetch(at(`/auth/login?${query}`), {
    method: 'POST',
    body: new URLSearchParams({ email: 'Ada@Corkel.test', password }),
    redirect: 'manual',
  });
}

const exchange = (fields: Record<string, string>) =>
  fetch(at('/auth/app_pkce_token'), {
    method: 'POST',
    body: new URLSearchParams({
      code_verifier: verifier,
      grant_type: 'authorization_code',
      client_id: appIds[0]!,
      client_secret: appSecret,
      ...fields,
    }),
  });

async function newCode() {
  const location = new URL((await logIn()).headers.get('location')!);
  expect(location.searchParams.get('state')).toBe('state-1');
  return location.searchParams.get('code')!;
}

it('signs a person in through the browser, once for each code', async () => {
  const code = await newCode();
  const { access_token: token } = await (await exchange({ code })).json();
  const session = await fetch(at('/session'), { headers: { authorization: `Bearer ${token}` } });
  expect(await session.json()).toMatchObject({ id: 7, short_name: 'Ada' });

  expect((await exchange({ code })).status).toBe(400);
});

it.each([
  ['a wrong verifier', { code_verifier: 'another' }],
  ['the other build of the app', { client_id: appIds[1]! }],
  ['a wrong secret', { client_secret: 'guessed' }],
])('gives no token for %s', async (_, fields) => {
  expect((await exchange({ code: await newCode(), ...fields })).ok).toBe(false);
});

it('gives no token for a code that has expired', async () => {
  const code = await newCode();
  const now = Date.now();
  const clock = jest.spyOn(Date, 'now').mockReturnValue(now + 3_600_000);
  expect((await exchange({ code })).status).toBe(400);
  clock.mockRestore();
});

it.each([
  ['corkel://', 303],
  ['https://foreign.test/', 400],
  ['corkel://evil', 400],
])('sends a code to the app alone: %s gives %i', async (redirectUri, status) => {
  expect((await logIn({ redirectUri })).status).toBe(status);
});

it('shows the form again after a wrong password', async () => {
  const reply = await logIn({ password: 'wrong' });
  expect(reply.status).toBe(422);
  expect(await reply.text()).toContain('do not match');
});

it('keeps what each host was sent, foreign ones included', async () => {
  await fetch(at('/walls/address:ada/maps?x=1', 'foreign.test'), { headers: { 'x-a': 'b' } });
  expect(service.control.log).toMatchObject([
    {
      host: 'foreign.test',
      path: '/walls/address:ada/maps',
      query: { x: '1' },
      headers: { 'x-a': 'b' },
    },
  ]);
});

it('finds the host of a page behind an address that begins with "/"', async () => {
  const ask = (headers: Record<string, string>) =>
    new Promise<number | undefined>((resolve) =>
      send(`${service.address}/session`, { headers }, (reply) => {
        reply.resume();
        resolve(reply.statusCode);
      }).end(),
    );
  const referer = at('/auth/login');
  expect(await ask({ referer })).toBe(401);
  expect(await ask({ referer, 'sec-fetch-dest': 'document' })).toBe(404);
});

it('goes wrong on request, as often as asked', async () => {
  service.control.addFault({ path: '/api/t*', status: 503, text: 'Bad gateway', times: 1 });
  service.control.addFault({ path: '/session', drop: 'request', times: 1 });

  expect(await (await fetch(at('/api/tenants'))).text()).toBe('Bad gateway');
  expect((await fetch(at('/api/tenants'))).status).toBe(200);
  await expect(fetch(at('/session'))).rejects.toThrow();
  expect((await fetch(at('/session'))).status).toBe(401);
});
