import { evaluateUrl } from './evaluateUrl';

const host = 'https://corkel.test';
const requestedUrls = () => jest.mocked(fetch).mock.calls.map(([address]) => address);
const mockResponse = (status: number, body: unknown = {}) => {
  globalThis.fetch = jest.fn(async () => new Response(JSON.stringify(body), { status }));
};

beforeEach(() => mockResponse(200, { id: 12 }));

it.each<[url: string, result: string, extra?: object]>([
  ['', 'ABOUT_BLANK'],
  ['about:blank', 'ABOUT_BLANK'],
  ['https://skoletube.test/login', 'AUTH_SKOLETUBE'],
  [`${host}/auth/skoletube`, 'AUTH_SKOLETUBE'],
  [`${host}/auth`, 'AUTH_ONLY'],
  [`${host}/auth/login?x=1`, 'AUTH_LOGIN', { tenantedHostName: 'corkel.test' }],
  [
    `${host}/auth/oauth2_code?client_id=a&code=b&user_id=7`,
    'AUTH_OAUTH2_CODE',
    { clientId: 'a', code: 'b', userId: '7' },
  ],
  ['https://login.microsoft.test/x?tenant_id=5', 'AUTH_MICROSOFT', { tenantId: '5' }],
  [`${host}/ann/_/approve/3`, 'APPROVE_REQUEST_ACCESS'],
  [`${host}/dashboard`, 'AUTH_DASHBOARD'],
  [`${host}/dashboard/school/abc_1`, 'AUTH_DASHBOARD', { librarySlug: 'abc_1' }],
  [`${host}/dashboard/join_by_qr`, 'AUTH_DASHBOARD'],
  [`${host}/join_by_qr`, 'JOIN_BY_QR'],
  ['corkel://expo-development-client/?url=x', 'DEVELOPMENT_CLIENT'],
  ['some words', 'UNKNOWN', { uri: 'some words', error: 'Invalid corkel URI' }],
])('recognises "%s" as %s without a request', async (...[url, result, extra]) => {
  await expect(evaluateUrl(url)).resolves.toEqual({ result, extra });
  expect(fetch).not.toHaveBeenCalled();
});

const board = { corkel: { id: 12 } };

it.each([
  ['/alice', 'PROFILE', '/api/0.9/users/public_profile.json?username=alice', { username: 'alice' }],
  ['/alice/', 'CORKEL', '/walls/address:alice/', board],
  ['/alice/notes?x=1', 'CORKEL', '/walls/address:alice/notes?x=1', board],
  ['/alice/notes/wish/123', 'WISH', '/walls/address:alice/notes', { ...board, wishId: 123 }],
  ['/alice/wishlist', 'CORKEL', '/walls/address:alice/wishlist', board],
  ['/alice/notes/wish/new', 'CORKEL', '/walls/address:alice/notes/wish/new', board],
])('looks up %s on its host and finds a %s', async (path, result, lookup, extra) => {
  const uri = host + path;
  await expect(evaluateUrl(uri)).resolves.toEqual({ result, extra: { ...extra, uri } });
  expect(requestedUrls()).toEqual([host + lookup]);
});

it('looks up corkel:// links on the main host', async () => {
  const uri = `${host}/wall/abc`;
  await expect(evaluateUrl('corkel://corkel/abc')).resolves.toMatchObject({ extra: { uri } });
  expect(requestedUrls()).toEqual([`${host}/walls/address:wall/abc`]);
});

it.each([
  [401, 'INACCESSIBLE_CORKEL'],
  [404, 'UNKNOWN'],
  [500, 'UNKNOWN'],
])('treats a response with the status %s as %s', async (status, result) => {
  mockResponse(status, { private: true });
  await expect(evaluateUrl(`${host}/alice/notes/wish/1`)).resolves.toMatchObject({ result });
});

it('returns UNKNOWN when the host does not respond', async () => {
  globalThis.fetch = jest.fn().mockRejectedValue(new TypeError('Network request failed'));
  for (const path of ['/alice', '/alice/notes']) {
    await expect(evaluateUrl(host + path)).resolves.toMatchObject({ result: 'UNKNOWN' });
  }
});

it('sends the app ID only to the service, and never sends a token', async () => {
  for (const name of ['corkel.test', 'foreign.test']) await evaluateUrl(`https://${name}/alice`);
  const sent = jest
    .mocked(fetch)
    .mock.calls.map(([, options]) => [...new Headers(options?.headers).keys()]);
  expect(sent).toEqual([['app-id'], []]);
});
