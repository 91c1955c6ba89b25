import { NoResponseError } from '@/core/failureText';
import { Refusal } from '@/core/refusal';
import { bindStore } from '@/core/store/store';
import { User, Wall } from './LegacyApi';

const sent = () => {
  const [address, { headers }] = jest.mocked(fetch).mock.lastCall as [string, any];
  return { address, headers: Object.fromEntries(headers) };
};

beforeEach(() => {
  globalThis.fetch = jest.fn();
  const app = { token: 'token', user: { id: 7 } };
  bindStore({ getState: () => ({ app }) } as never);
});

it.each([
  [200, { id: 7 }, { response: { id: 7 } }],
  [200, { error: 'Unauthorized' }, Refusal],
  [401, { id: 7 }, Refusal],
  [404, { error: 'Not found' }, Refusal],
  [429, { error: 'Too many requests' }, NoResponseError],
  [503, { id: 7 }, NoResponseError],
  [200, {}, NoResponseError],
])('treats the reply %d %j as %p', async (status, body, expected) => {
  jest.mocked(fetch).mockResolvedValue(Response.json(body, { status }));
  const result = await User.fetchUser('other').catch((failure) => failure.constructor);
  expect(result).toEqual(expected);
  expect(sent()).toEqual({
    address: 'https://corkel.test/session',
    headers: expect.objectContaining({ authorization: 'Bearer other' }),
  });
});

it('returns the failures of fetchWalls, but throws those of fetchUser', async () => {
  jest.mocked(fetch).mockRejectedValue(new TypeError('Network request failed'));
  await expect(Wall.fetchWalls()).resolves.toEqual({ error: expect.any(NoResponseError) });
  expect(sent().address).toBe('https://corkel.test/users/7/walls');
  await expect(User.fetchUser()).rejects.toThrow(NoResponseError);
});

it("sends a device's MDM record without the app's own headers", async () => {
  jest.mocked(fetch).mockResolvedValue(Response.json({ access_token: 'new' }));
  const device = { host: 'mdm.test', user: 'rosa', hash: 'abc' };
  await expect(User.exchangeMDMTokenForOauth(device)).resolves.toEqual({
    response: { access_token: 'new' },
  });
  expect(sent().headers).toEqual({ 'content-type': 'application/json' });
});
