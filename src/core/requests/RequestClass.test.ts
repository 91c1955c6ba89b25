/*
 * Checks the functions for the older screens with `fetch`, the system alert and the store mocked:
 * what is sent, and how replies and errors reach callbacks, promises and alerts. Before each test,
 * user 7 is signed in at the tenant `riverside.corkel.test` under the root host `corkel.test`.
 * `mockResponse` sets the reply, and `sent` reads the latest request.
 */
import { showSystemAlert } from '@/platform/systemAlert';
import { ConnectionConfigStore } from '../connection/connectionConfig';
import { NoResponseError } from '../failureText';
import { getStore } from '../store/store';
import { RequestClass } from './RequestClass';

jest.mock('@/platform/systemAlert', () => ({ showSystemAlert: jest.fn() }));
jest.mock('../store/store', () => ({ getStore: jest.fn() }));

const server = {
  rootHostName: 'corkel.test',
  tenantedDomainSuffix: '.corkel.test',
  apiClientInjectedHeaders: { 'CF-Access-Client-Secret': 'gateway secret' },
};

const signIn = (app: object) =>
  jest.mocked(getStore).mockReturnValue({ getState: () => ({ app }) } as never);
/**
 * The same `Response` is returned for each request, and its body can be read only once. Call this
 * again before another request whose reply is read.
 */
const mockResponse = (body: unknown) => jest.mocked(fetch).mockResolvedValue(Response.json(body));
const sent = () => {
  const [address, { method, headers, body }] = jest.mocked(fetch).mock.lastCall as [string, any];
  return { address, method, headers: Object.fromEntries(headers), body };
};
/**
 * `Headers` changes names to lower case, as in the result of `sent`, so both sides can be
 * compared.
 */
const normalizeHeaders = (headers: Record<string, string>) =>
  Object.fromEntries(new Headers(headers));

beforeEach(() => {
  globalThis.fetch = jest.fn();
  jest.spyOn(console, 'warn').mockReturnValue();
  ConnectionConfigStore.setState({
    server,
    tenant: { id: 5, domainName: 'riverside.corkel.test' },
  });
  signIn({ token: 'token', user: { id: 7, username: 'rosa' } });
});

it('sends the headers in the order that the service expects', () => {
  // Compares entries instead of objects, because `toEqual` ignores the order of an object's keys.
  expect(Object.entries(RequestClass.headers())).toEqual([
    ['X-Application-Agent', expect.stringMatching(/^Android \d+\.\d+$/)],
    ['User-Agent', expect.stringMatching(/^Corkel_Android_\d+\.\d+$/)],
    ['KV-Mobile-Version', expect.stringMatching(/^\d+\.\d+\.\d+$/)],
    ['cf-access-client-secret', 'gateway secret'],
    ['Authorization', 'Bearer token'],
  ]);
  expect(RequestClass.headers('other').Authorization).toBe('Bearer other');
  // Without a token the header must be absent, not `Bearer null`.
  signIn({ token: null, user: null });
  expect(RequestClass.headers()).not.toHaveProperty('Authorization');
});

// Paths get the tenant's host, with or without a leading slash, while full URLs keep their own.
// The last row has a URL inside its query, which must not make the path count as a full URL.
it.each([
  ['walls/5', 'https://riverside.corkel.test/walls/5'],
  ['/walls/5', 'https://riverside.corkel.test/walls/5'],
  ['https://riverside.corkel.test/walls/5', 'https://riverside.corkel.test/walls/5'],
  ['https://corkel.test/session', 'https://corkel.test/session'],
  [
    '/links?url=https://corkel.test/a',
    'https://riverside.corkel.test/links?url=https://corkel.test/a',
  ],
])('turns the path or URL %s into the URL %s', (text, address) => {
  expect(RequestClass.url(text)).toBe(address);
});

it('sends JSON, and calls the callback before the promise resolves', async () => {
  mockResponse({ id: 5 });
  const callback = jest.fn();
  await expect(RequestClass.put('/walls/5', { title: 'Plants' }, callback)).resolves.toEqual({
    id: 5,
  });

  // The callback gets the reply and null, or null and the error, and is called once.
  expect(callback.mock.calls).toEqual([[{ id: 5 }, null]]);
  expect(sent()).toEqual({
    address: 'https://riverside.corkel.test/walls/5',
    method: 'PUT',
    headers: normalizeHeaders({ ...RequestClass.headers(), 'Content-Type': 'application/json' }),
    body: '{"title":"Plants"}',
  });
});

it('passes errors to the callback and the promise, but delSync never rejects', async () => {
  jest.mocked(fetch).mockRejectedValue(new TypeError('Network request failed'));
  const callback = jest.fn();
  await expect(RequestClass.get('/walls/5', callback)).rejects.toThrow(NoResponseError);
  expect(callback.mock.calls).toEqual([[null, expect.any(NoResponseError)]]);
  // The error arrives as the resolved value, so a caller of `delSync` has to look at the result to
  // notice a failure.
  await expect(RequestClass.delSync('/wishes/5')).resolves.toBeInstanceOf(NoResponseError);
});

// Strings and the `error` field of a reply are shown as they are. The text of a JavaScript error
// such as `x is undefined` is replaced by the general one.
it.each([
  [undefined, 'Something went wrong. Please try again.'],
  ['Plain text', 'Plain text'],
  [{ error: 'A reply' }, 'A reply'],
  [new Error('x is undefined'), 'Something went wrong. Please try again.'],
])('given the error %p, shows an alert with the text "%s"', async (error, message) => {
  const closed = RequestClass.alert(error);
  const [title, text, [button] = []] = jest.mocked(showSystemAlert).mock.lastCall!;
  expect([title, text, button?.text]).toEqual(['Oops!', message, 'Ok']);
  // The mocked alert never closes by itself, so press its button before awaiting the promise.
  button?.onPress?.();
  await closed;
});

it('returns true for a reply without errors, and shows no alert', () => {
  // `beforeEach` doesn't clear this mock, so alerts from earlier tests would count here.
  jest.mocked(showSystemAlert).mockClear();
  expect(RequestClass.response({ id: 5, errors: [] }, undefined)).toBe(true);
  expect(showSystemAlert).not.toHaveBeenCalled();
});

// The error can come from the reply, from the second argument or from a list, which gives one
// alert per entry. In the list, the first entry shows its detail and `CODE 422`, while the second,
// with the detail `x` and no status, gets the general text.
it.each([
  [{ error: 'Refused' }, undefined, [['Oops!', 'Refused']]],
  [null, 'No response', [['Oops!', 'No response']]],
  [
    {
      errors: [
        { title: 'Full', detail: 'No room', status: '422' },
        { title: 'Late', detail: 'x' },
      ],
    },
    undefined,
    [
      ['Full', '\nNo room\n\nCODE 422\n'],
      ['Late', 'Something went wrong. Please try again.'],
    ],
  ],
])(
  'returns false for the reply %j with the error %j, and shows all errors',
  (reply, error, alerts) => {
    jest.mocked(showSystemAlert).mockClear();
    expect(RequestClass.response(reply, error)).toBe(false);
    // Keeps the title and the text, and leaves out the buttons.
    expect(jest.mocked(showSystemAlert).mock.calls.map((call) => call.slice(0, 2))).toEqual(alerts);
  },
);

describe('getCorkel', () => {
  it('requests the board from the host in its URL, without credentials if the host is foreign', async () => {
    mockResponse({ id: 5 });
    await RequestClass.getCorkel('https://boards.test/rosa/plants?from=/home');
    // The path `/rosa/plants` becomes `/walls/address:rosa/plants` on the same host, and the query
    // is kept.
    expect(sent().address).toBe('https://boards.test/walls/address:rosa/plants?from=/home');
    // Neither `authorization` nor the gateway's secret may appear for a foreign host. `Headers`
    // lists its names alphabetically, so this isn't the order from `RequestClass.headers`.
    expect(Object.keys(sent().headers)).toEqual([
      'kv-mobile-version',
      'user-agent',
      'x-application-agent',
    ]);

    mockResponse({ id: 5 });
    await RequestClass.getCorkel('https://riverside.corkel.test/rosa/plants');
    expect(sent().headers).toEqual(normalizeHeaders(RequestClass.headers()));
  });

  it('rejects with the reason, while findCorkel rejects with a general text', async () => {
    // This reply has the status 200, so it's the `error` field in the body that leads to the
    // rejection.
    mockResponse({ error: 'Unauthorized' });
    const callback = jest.fn();
    const url = 'https://corkel.test/rosa/plants';
    await expect(RequestClass.getCorkel(url, callback)).rejects.toThrow('Unauthorized');
    expect(callback).toHaveBeenCalledWith(null, new Error('Unauthorized'));
    // The rejection is a plain string here, not an `Error`, hence `toBe` instead of `toThrow`.
    await expect(RequestClass.getCorkel('')).rejects.toBe('No URL detected.');
    await expect(RequestClass.findCorkel('')).rejects.toMatch('Something went wrong.');
  });
});

it('encodes the search text', async () => {
  mockResponse([]);
  // Unencoded, the `&` would end the parameter `q` after `R`, and the `#` would turn the rest,
  // including `access_tags`, into a fragment.
  await RequestClass.search('R&D #1');
  expect(sent().address).toBe(
    'https://riverside.corkel.test/search/corkels.json?q=R%26D%20%231&access_tags=user_7',
  );
});

// A board's URL has both a user and a board in its path. The form with `walls/address:`, which
// `getCorkel` requests, isn't accepted.
it.each([
  ['https://riverside.corkel.test/rosa/plants', true],
  ['https://riverside.corkel.test/rosa', false],
  ['https://riverside.corkel.test/walls/address:rosa/plants', false],
  ['about:blank', false],
  ['', false],
])('accepts "%s" as a board: %s', (url, isBoard) => {
  expect(RequestClass.validCorkelURL(url)).toBe(isBoard);
});

it.each([
  ['example.com', true],
  ['HTTPS://www.example.com/a?b', true],
  ['www.example.com', true],
  ['www.wwwhatsnew.com', true],
  ['wwwexample.com', false],
  ['http://example', false],
  ['two words.com', false],
  ['', false],
])('accepts "%s" as a web address: %s', (text, isAddress) => {
  expect(RequestClass.validateURL(text)).toBe(isAddress);
});
