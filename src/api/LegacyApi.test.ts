import { NoAnswer } from '@/core/failureText';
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

it('fetches whoever a token belongs to, a refusal included', async () => {
  const refusal = { error: 'Unauthorized' };
  jest.mocked(fetch).mockResolvedValue(Response.json(refusal, { status: 401 }));
  await expect(User.fetchUser('other')).resolves.toEqual({ response: refusal });
  expect(sent()).toEqual({
    address: 'https://corkel.test/session',
    headers: expect.objectContaining({ authorization: 'Bearer other' }),
  });
});

it('hands failures back, but throws them when they concern the user', async () => {
  jest.mocked(fetch).mockRejectedValue(new TypeError('Network request failed'));
  await expect(Wall.fetchWalls()).resolves.toEqual({ error: expect.any(NoAnswer) });
  expect(sent().address).toBe('https://corkel.test/users/7/walls');
  await expect(User.fetchUser()).rejects.toThrow(NoAnswer);
});

it('exchanges a device’s management record without the app’s own headers', async () => {
  jest.mocked(fetch).mockResolvedValue(Response.json({ access_token: 'new' }));
  const device = { host: 'mdm.test', user: 'rosa', hash: 'abc' };
  await expect(User.exchangeMDMTokenForOauth(device)).resolves.toEqual({
    response: { access_token: 'new' },
  });
  expect(sent().headers).toEqual({ 'content-type': 'application/json' });
});
