import { HANDLED_EXCEPTION, parseResponse } from './parseResponse';

beforeEach(() => {
  globalThis.fetch = jest.fn().mockRejectedValue(new TypeError('Network request failed'));
  for (const level of ['log', 'info', 'warn'] as const)
    jest.spyOn(console, level).mockReturnValue();
});

function aReply(status: number, body: string) {
  const reply = new Response(body, { status });
  return Object.defineProperty(reply, 'url', { value: 'https://corkel.test/walls/5?token=secret' });
}

it.each([
  [400, 'Could not create user, please contact support at support@corkel.test.\n(400)'],
  [401, 'Invalid password.\n(401)'],
  [404, 'Service not found. \nhttps://corkel.test/walls/5\n(404)'],
  [502, 'An unknown error occurred. \n(502)'],
])('explains a %s without a readable body', async (status, text) => {
  await expect(parseResponse(aReply(status, '<html>'))).rejects.toBe(text);
});

it('hands on what the service says about a refusal', async () => {
  const reply = aReply(401, '{"error":"Wrong code"}');
  await expect(parseResponse(reply)).resolves.toEqual({ error: 'Wrong code' });
});

it('takes an empty answer for none, and no reply for a handled failure', async () => {
  await expect(parseResponse(aReply(200, 'null'))).rejects.toMatch(
    /^An unknown error occurred. \n/,
  );
  await expect(parseResponse(undefined)).rejects.toBe(HANDLED_EXCEPTION);
});

it('lets the service be looked at after an error of its own', async () => {
  await parseResponse(aReply(404, '{"error":"No such board"}'));
  expect(fetch).not.toHaveBeenCalled();
  await parseResponse(aReply(503, '{"error":"Overloaded"}'));
  expect(fetch).toHaveBeenCalledWith(
    'https://corkel.test/api/ping',
    expect.objectContaining({ method: 'HEAD' }),
  );
});

it('says nothing of a reply to the log', async () => {
  await parseResponse(aReply(200, '{"access_token":"secret"}'));
  await parseResponse(aReply(404, 'secret')).catch(() => {});
  const lines = [console.log, console.info, console.warn].flatMap(
    (log) => jest.mocked(log).mock.calls,
  );
  expect(lines).toEqual([]);
});
