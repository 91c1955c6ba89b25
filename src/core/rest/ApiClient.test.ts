/*
 * Checks what `ApiClient` passes to `fetch` and how it treats the reply. Before each test, `fetch`
 * is replaced by a mock that answers `{}`, and tests about replies call `mockResponse` again with
 * another body. The helper `sent` performs one request and returns its address, headers and
 * options as plain values, so the tables can state the expected request directly.
 */
import { ApiClient, type ApiClientOptions } from './ApiClient';
import { createRestRequestData, type RestRequestData } from './createRestRequestData';
import { encodePathSegment } from './encodePathSegment';
import { versionedPath } from './VersionedPath';

/**
 * Creates a new `Response` for each call, because a body can be read only once.
 */
const mockResponse = (body: string, status = 200) =>
  (globalThis.fetch = jest.fn(async () => new Response(body, { status })));

beforeEach(() => mockResponse('{}'));

/** Sends a request, and returns what was passed to `fetch`. */
async function sent(
  data: Partial<RestRequestData<any, unknown>>,
  { host = 'corkel.test', ...options }: ApiClientOptions & { host?: string } = {},
) {
  // `data` is spread last, so a test can replace the default path.
  await new ApiClient(host, options).request({ path: '/session', ...data }, undefined);
  // Iterating over the `Headers` object gives lower-case names, so expectations have to use those.
  const [url, { headers, ...rest }] = jest.mocked(fetch).mock.lastCall as [string, any];
  return { url, headers: Object.fromEntries(headers), ...rest };
}

it.each([
  ['http://corkel.test/', undefined, 'http://corkel.test'],
  ['http://corkel.test', { apiVersion: 7 }, 'http://corkel.test'],
  ['http://corkel.test', { useUnsecuredHttp: false }, 'https://corkel.test'],
  ['https://corkel.test:8443//', { useUnsecuredHttp: true }, 'http://corkel.test:8443'],
  ['corkel.test', undefined, 'https://corkel.test'],
])('given the host %s and the options %j, sends requests to %s', (host, options, address) => {
  const client = new ApiClient(host, options);

  expect(client.scheme + client.host).toBe(address);
});

// Paths end up with one leading slash and no trailing one. A `versionedPath` goes below `/api/7`
// unless the options name another version. The encoded `../session?a=1` stays a single segment
// because its slash and question mark are escaped, and an encoded `..` adds nothing instead of
// leading up to `/walls`.
it.each([
  ['api/tenants', {}, '/api/tenants'],
  [versionedPath('themes/map'), {}, '/api/7/themes/map'],
  [versionedPath('/themes/map'), { apiVersion: 5 }, '/api/5/themes/map'],
  ['/walls/', {}, '/walls'],
  [`/walls/${encodePathSegment('../session?a=1')}`, {}, '/walls/..%2Fsession%3Fa%3D1'],
  [`/walls/address:ms_maple/${encodePathSegment('..')}`, {}, '/walls/address:ms_maple'],
])(
  'given the path %j and the options %j, sends a request to %s',
  async (path, options, expected) => {
    expect((await sent({ path }, options)).url).toBe(`https://corkel.test${expected}`);
  },
);

// Null and undefined alone mean "no value", so a check for truthiness would lose `c`, `d` and `e`.
// The `&` in `R&D` must be escaped, or it would start another parameter.
it('sends every parameter that has a value, including 0, false and an empty string', async () => {
  const searchParams = { a: null, b: undefined, c: 0, d: false, e: '', f: 'R&D' };

  expect((await sent({ searchParams })).url).toBe(
    'https://corkel.test/session?c=0&d=false&e=&f=R%26D',
  );
});

// `noop` behaves like no instruction and keeps the stored header, `forceUnauthorized` removes it,
// and `manual` replaces it.
it.each([
  [undefined, 'Bearer stored'],
  [{ type: 'noop' }, 'Bearer stored'],
  [{ type: 'forceUnauthorized' }, undefined],
  [{ type: 'manual', Authorization: 'Bearer other' }, 'Bearer other'],
] as const)('given the authorization %j, sends the header %s', async (authorization, expected) => {
  const injectedHeaders = { Authorization: 'Bearer stored' };

  expect((await sent({ authorization }, { injectedHeaders })).headers.authorization).toBe(expected);
});

it('sends neither the token nor the gateway secret to a foreign host', async () => {
  const options = {
    injectedHeaders: {
      'CF-Access-Client-Secret': 'gateway',
      Authorization: 'Bearer stored',
      'X-Application-Agent': 'Android 3.12',
    },
  };
  const toForeignHost = { hostname: { type: 'override', hostname: 'boards.evil.test' } } as const;
  const withToken = { authorization: { type: 'manual', Authorization: 'Bearer other' } } as const;

  // The service's own host gets the three injected headers, which proves that the cases below lose
  // two of them because of the host.
  expect(Object.keys((await sent({}, options)).headers)).toHaveLength(3);
  // A token given with the request itself is held back as well, not just the stored one.
  expect((await sent({ ...toForeignHost, ...withToken }, options)).headers).toEqual({
    'x-application-agent': 'Android 3.12',
  });
  // In a URL, the text before `@` is user information, so this address leads to `evil.test`
  // although it starts with `corkel.test`.
  expect((await sent({}, { ...options, host: 'corkel.test@evil.test' })).headers).toEqual({
    'x-application-agent': 'Android 3.12',
  });
});

it('sends an object as JSON and a form unchanged', async () => {
  const form = new FormData();

  expect(await sent({ method: 'post', body: { a: 1, b: undefined } })).toMatchObject({
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: '{"a":1}',
  });
  // `toBe` requires the same form object. `fetch` can then set the content type itself, including
  // the boundary between the parts.
  expect((await sent({ method: 'post', body: form })).body).toBe(form);
  // Without a body, no content type is sent.
  expect(await sent({ method: 'delete' })).toEqual(
    expect.objectContaining({ method: 'DELETE', headers: {}, body: undefined }),
  );
});

// The replies have status 500 and still resolve. `toCamelCaseKeys` changes keys but not values, so
// `a_b` stays as it is. In the third case the JSON is itself wrapped in a JSON string, so it has
// to be parsed twice.
it.each([
  ['{"error":"Refused"}', 'none', { error: 'Refused' }],
  ['{"domain_name":"a_b"}', 'toCamelCaseKeys', { domainName: 'a_b' }],
  [JSON.stringify('{"domain_name":1}'), 'toCamelCaseKeys', { domainName: 1 }],
] as const)('parses the response %s, whatever its status', async (body, processResponse, reply) => {
  mockResponse(body, 500);

  const request = createRestRequestData({ path: '/', processResponse });
  expect(await new ApiClient('corkel.test').request(request)).toEqual(reply);
});

// Unlike the wrapped JSON above, this string holds no JSON of its own, so it becomes the error
// message.
it('rejects with the message if the response is only a string', async () => {
  mockResponse('"Too many requests"');

  const request = createRestRequestData({ path: '/' });
  await expect(new ApiClient('corkel.test').request(request)).rejects.toThrow('Too many requests');
});

it('does not send a request that was cancelled before its turn', async () => {
  const abort = new AbortController();
  // The signal is already aborted when the request is made, so the client has to check it before
  // it calls `fetch`.
  abort.abort();

  const request = createRestRequestData({ path: '/' });
  await expect(
    new ApiClient('corkel.test').request(request, undefined, { signal: abort.signal }),
  ).rejects.toThrow('cancelled');
  expect(fetch).not.toHaveBeenCalled();
});

it('logs no secrets', async () => {
  mockResponse('{"access_token":"t0psecret"}');
  const logger = jest.fn();

  // The same secret is in the query, the body, a header and the reply, so one search through the
  // logged calls covers all four. The address is expected in the log without its query.
  await sent(
    { method: 'post', searchParams: { token: 't0psecret' }, body: { password: 't0psecret' } },
    { logger, injectedHeaders: { Authorization: 't0psecret' } },
  );

  expect(logger).toHaveBeenCalledWith('info', 'REST Request:', 'https://corkel.test/session');
  expect(JSON.stringify(logger.mock.calls)).not.toContain('t0psecret');
});
