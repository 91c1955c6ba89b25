import { getApiClient } from '@/core/connection/ApiClientContainer';
import { ApiClient } from '@/core/rest/ApiClient';
import { fetchEmojis } from './media/emojis';
import { configure, resetConfiguration } from './serverClient';
import { fetchComments } from './uncalled/daventry';
import { checkWallAvailability } from './boards/addressNames';

jest.mock('@/core/connection/ApiClientContainer', () => ({ getApiClient: jest.fn() }));

const answer = (reply: unknown) => {
  globalThis.fetch = jest.fn(async () => Response.json(reply));
};
const sent = () => {
  const [url, { headers }] = jest.mocked(fetch).mock.lastCall as [string, { headers: Headers }];
  return [url, headers.get('Authorization')];
};

beforeEach(() => {
  const injectedHeaders = { Authorization: 'Bearer current' };
  jest.mocked(getApiClient).mockReturnValue(new ApiClient('corkel.test', { injectedHeaders }));
});

it('asks through the app’s own connection until it is configured', async () => {
  const emojis = { people: { emojis: [] } };
  answer(emojis);
  await expect(fetchEmojis()).resolves.toEqual(emojis);
  expect(sent()).toEqual(['https://corkel.test/api/7/emojis', 'Bearer current']);

  await configure({ host: 'riverside.corkel.test', token: { oauthToken: 'new' } });
  await fetchEmojis();
  expect(sent()).toEqual(['https://riverside.corkel.test/api/7/emojis', 'Bearer new']);

  resetConfiguration();
  await fetchComments({ wallId: 12 });
  expect(sent()).toEqual(['https://corkel.test/api/7/comments?wall_id=12', 'Bearer current']);
});

it('tells a taken address from a failed question', async () => {
  answer({ data: { attributes: { is_valid: true, is_available: false } } });
  await expect(checkWallAvailability('plants')).resolves.toBe(false);
  answer({ error: 'Service unavailable' });
  await expect(checkWallAvailability('plants')).rejects.toThrow('Service unavailable');
});
