import { z } from 'zod';
import { absolute, relative, type HttpRequestSpec } from './createHttpRequestFactory';
import { sendHttpRequest, type RequestConnection } from './sendHttpRequest';

beforeEach(() => {
  globalThis.fetch = jest.fn(async () => new Response('{"id":1}', { status: 500 }));
});

const connection = { host: 'corkel.test', authToken: 'stored' };

const send = (request: Partial<HttpRequestSpec<unknown>>, from: RequestConnection = connection) =>
  sendHttpRequest(() => ({ endpoint: '/', processResponse: async () => null, ...request }), from);

async function sent(...args: Parameters<typeof send>) {
  await send(...args);
  const [url, { headers, method, body }] = jest.mocked(fetch).mock.lastCall as [string, any];
  return { url, headers: Object.fromEntries(headers), method, body };
}

it.each([
  ['walls', 'https://corkel.test/walls'],
  ['/walls', 'https://corkel.test/walls'],
  [relative('http/1'), 'https://corkel.test/http/1'],
  ['http://localhost:9000/walls', 'http://localhost:9000/walls'],
  [absolute('http://localhost:9000/walls'), 'http://localhost:9000/walls'],
])('resolves the endpoint %j to %s', async (endpoint, url) => {
  expect((await sent({ endpoint })).url).toBe(url);
});

it.each([
  [{}, { method: 'GET', body: undefined }],
  [{ body: '' }, { method: 'GET', body: undefined }],
  [{ body: 'a=1' }, { method: 'POST', body: 'a=1' }],
  [
    { body: 'a=1', bodyJson: {}, method: 'PUT' },
    { method: 'PUT', body: '{}' },
  ],
])('given the request options %j, calls fetch with %j', async (request, expected) => {
  expect(await sent(request)).toMatchObject(expected);
});

it('sets the JSON content type, unless the request sets another one', async () => {
  const configureHeaders = (headers: Headers) => headers.set('Content-Type', 'text/plain');

  expect((await sent({ bodyJson: {} })).headers['content-type']).toBe('application/json');
  expect((await sent({ bodyJson: {}, configureHeaders })).headers['content-type']).toBe(
    'text/plain',
  );
});

it("sends the token only to the service's own hosts", async () => {
  const own = absolute('https://api.corkel.test/walls');
  const foreign = absolute('https://boards.evil.test/walls');

  expect((await sent({ endpoint: own })).headers).toEqual({ authorization: 'Bearer stored' });
  expect((await sent({ endpoint: foreign })).headers).toEqual({});
  expect((await sent({}, { host: 'corkel.test', authToken: '' })).headers).toEqual({});
});

it.each([
  ['adds to', (params: URLSearchParams) => params.append('b', '2'), '?a=1&b=2'],
  ['replaces', () => new URLSearchParams({ b: '2' }), '?b=2'],
])(
  '`configureSearchParams` %s the query of the endpoint',
  async (_, configureSearchParams, query) => {
    const { url } = await sent({ endpoint: '/walls?a=1', configureSearchParams });

    expect(url).toBe(`https://corkel.test/walls${query}`);
  },
);

it('parses the response with a schema, whatever its status', async () => {
  await expect(send({ processResponse: z.object({ id: z.number() }) })).resolves.toEqual({ id: 1 });
  await expect(send({ processResponse: z.object({ id: z.string() }) })).rejects.toThrow();
});

it.each([
  [{}, {}, 'Host is required for relative endpoints'],
  [{ method: 'GET', bodyJson: {} }, connection, 'GET and HEAD requests cannot have a body'],
])('rejects %j with the connection %j before sending anything', async (request, from, message) => {
  await expect(send(request, from)).rejects.toThrow(message);
  expect(fetch).not.toHaveBeenCalled();
});

it('aborts the request when it is cancelled', () => {
  send({}).cancel();

  expect(jest.mocked(fetch).mock.lastCall?.[1]?.signal?.aborted).toBe(true);
});
