/*
 * Tests how `parseResponse` turns a response into a value or a rejection, and when it pings the
 * server. Real `Response` objects go in, while `fetch` and three console methods are replaced
 * before each test, so pings and log lines can be observed without a network.
 */
import { HANDLED_EXCEPTION, parseResponse } from './parseResponse';

beforeEach(() => {
  globalThis.fetch = jest.fn().mockRejectedValue(new TypeError('Network request failed'));
  for (const level of ['log', 'info', 'warn'] as const)
    jest.spyOn(console, level).mockReturnValue();
});

function createResponse(status: number, body: string) {
  // A constructed `Response` has an empty, read-only `url`, so the property is defined on the
  // object itself. Its query lets the 404 case check that messages leave the query out.
  const reply = new Response(body, { status });
  return Object.defineProperty(reply, 'url', { value: 'https://corkel.test/walls/5?token=secret' });
}

// The rejections are plain strings, not `Error` objects, so `toBe` compares the complete text. 502
// has no text of its own and gets the general one.
it.each([
  [400, 'Could not create user, please contact support at support@corkel.test.\n(400)'],
  [401, 'Invalid password.\n(401)'],
  [404, 'Service not found. \nhttps://corkel.test/walls/5\n(404)'],
  [502, 'An unknown error occurred. \n(502)'],
])('explains a %s response without a valid body', async (status, text) => {
  await expect(parseResponse(createResponse(status, '<html>'))).rejects.toBe(text);
});

it("returns the service's reason for a refusal", async () => {
  const reply = createResponse(401, '{"error":"Wrong code"}');
  await expect(parseResponse(reply)).resolves.toEqual({ error: 'Wrong code' });
});

it('rejects an empty body with a general text, and a missing response with HANDLED_EXCEPTION', async () => {
  // `null` is valid JSON, but a falsy value counts as a missing body.
  await expect(parseResponse(createResponse(200, 'null'))).rejects.toMatch(
    /^An unknown error occurred. \n/,
  );
  await expect(parseResponse(undefined)).rejects.toBe(HANDLED_EXCEPTION);
});

it('checks whether the service is online after a server error', async () => {
  await parseResponse(createResponse(404, '{"error":"No such board"}'));
  expect(fetch).not.toHaveBeenCalled();
  await parseResponse(createResponse(503, '{"error":"Overloaded"}'));
  expect(fetch).toHaveBeenCalledWith(
    'https://corkel.test/api/ping',
    expect.objectContaining({ method: 'HEAD' }),
  );
});

it('logs nothing from a response', async () => {
  await parseResponse(createResponse(200, '{"access_token":"secret"}'));
  // This body isn't JSON, so the call rejects. The rejection is ignored because the test is about
  // the log.
  await parseResponse(createResponse(404, 'secret')).catch(() => {});
  const lines = [console.log, console.info, console.warn].flatMap(
    (log) => jest.mocked(log).mock.calls,
  );
  expect(lines).toEqual([]);
});
