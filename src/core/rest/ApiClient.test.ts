import { ApiClient, type ApiClientOptions } from './ApiClient';
import { createRestRequestData, type RestRequestData } from './createRestRequestData';
import { pathSegment } from './pathSegment';
import { versionedPath } from './VersionedPath';

const answer = (body: string, status = 200) =>
  (globalThis.fetch = jest.fn(async () => new Response(body, { status })));

beforeEach(() => answer('{}'));

/** What the service sees of a request. */
async function sent(
  data: Partial<RestRequestData<any, unknown>>,
  { host = 'corkel.test', ...options }: ApiClientOptions & { host?: string } = {},
) {
  await new ApiClient(host, options).request({ path: '/session', ...data }, undefined);
  const [url, { headers, ...rest }] = jest.mocked(fetch).mock.lastCall as [string, any];
  return { url, headers: Object.fromEntries(headers), ...rest };
}

it.each([
  ['http://corkel.test/', undefined, 'http://corkel.test'],
  ['http://corkel.test', { apiVersion: 7 }, 'http://corkel.test'],
  ['http://corkel.test', { useUnsecuredHttp: false }, 'https://corkel.test'],
  ['https://corkel.test:8443//', { useUnsecuredHttp: true }, 'http://corkel.test:8443'],
  ['corkel.test', undefined, 'https://corkel.test'],
])('the host %s with %j is reached at %s', (host, options, address) => {
  const client = new ApiClient(host, options);

  expect(client.scheme + client.host).toBe(address);
});

it.each([
  ['api/tenants', {}, '/api/tenants'],
  [versionedPath('themes/map'), {}, '/api/7/themes/map'],
  [versionedPath('/themes/map'), { apiVersion: 5 }, '/api/5/themes/map'],
  ['/walls/', {}, '/walls'],
  [`/walls/${pathSegment('../session?a=1')}`, {}, '/walls/..%2Fsession%3Fa%3D1'],
  [`/walls/address:ms_maple/${pathSegment('..')}`, {}, '/walls/address:ms_maple'],
])('the path %j is sent as %3$s', async (path, options, expected) => {
  expect((await sent({ path }, options)).url).toBe(`https://corkel.test${expected}`);
});

it('sends every parameter that has a value, also 0, false and an empty text', async () => {
  const searchParams = { a: null, b: undefined, c: 0, d: false, e: '', f: 'R&D' };

  expect((await sent({ searchParams })).url).toBe(
    'https://corkel.test/session?c=0&d=false&e=&f=R%26D',
  );
});

it.each([
  [undefined, 'Bearer stored'],
  [{ type: 'noop' }, 'Bearer stored'],
  [{ type: 'forceUnauthorized' }, undefined],
  [{ type: 'manual', Authorization: 'Bearer other' }, 'Bearer other'],
] as const)('with the authorization %j sends %s', async (authorization, expected) => {
  const injectedHeaders = { Authorization: 'Bearer stored' };

  expect((await sent({ authorization }, { injectedHeaders })).headers.authorization).toBe(expected);
});

it('shows a foreign host neither the token nor the gateway secret', async () => {
  const options = {
    injectedHeaders: {
      'CF-Access-Client-Secret': 'gateway',
      Authorization: 'Bearer stored',
      'X-Application-Agent': 'Android 3.12',
    },
  };
  const toForeignHost = { hostname: { type: 'override', hostname: 'boards.evil.test' } } as const;
  const withToken = { authorization: { type: 'manual', Authorization: 'Bearer other' } } as const;

  expect(Object.keys((await sent({}, options)).headers)).toHaveLength(3);
  expect((await sent({ ...toForeignHost, ...withToken }, options)).headers).toEqual({
    'x-application-agent': 'Android 3.12',
  });
  expect((await sent({}, { ...options, host: 'corkel.test@evil.test' })).headers).toEqual({
    'x-application-agent': 'Android 3.12',
  });
});

it('sends a record as JSON and a form as it is', async () => {
  const form = new FormData();

  expect(await sent({ method: 'post', body: { a: 1, b: undefined } })).toMatchObject({
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: '{"a":1}',
  });
  expect((await sent({ method: 'post', body: form })).body).toBe(form);
  expect(await sent({ method: 'delete' })).toEqual(
    expect.objectContaining({ method: 'DELETE', headers: {}, body: undefined }),
  );
});

it.each([
  ['{"error":"Refused"}', 'none', { error: 'Refused' }],
  ['{"domain_name":"a_b"}', 'toCamelCaseKeys', { domainName: 'a_b' }],
  [JSON.stringify('{"domain_name":1}'), 'toCamelCaseKeys', { domainName: 1 }],
] as const)('reads the reply %s, whatever its status', async (body, processResponse, reply) => {
  answer(body, 500);

  const request = createRestRequestData({ path: '/', processResponse });
  expect(await new ApiClient('corkel.test').request(request)).toEqual(reply);
});

it('fails with the text that a reply consists of', async () => {
  answer('"Too many requests"');

  const request = createRestRequestData({ path: '/' });
  await expect(new ApiClient('corkel.test').request(request)).rejects.toThrow('Too many requests');
});

it('tells its logger no secret', async () => {
  answer('{"access_token":"t0psecret"}');
  const logger = jest.fn();

  await sent(
    { method: 'post', searchParams: { token: 't0psecret' }, body: { password: 't0psecret' } },
    { logger, injectedHeaders: { Authorization: 't0psecret' } },
  );

  expect(logger).toHaveBeenCalledWith('info', 'REST Request:', 'https://corkel.test/session');
  expect(JSON.stringify(logger.mock.calls)).not.toContain('t0psecret');
});
