import { ApiClient } from '@/core/rest/ApiClient';
import { aWall } from '@/records/records.testing';
import { fetchKnownWall } from './wall';

it.each([
  ['https://corkel.test/helen/r%2Fd', '/walls/address:helen/r%2Fd'],
  ['https://corkel.test/helen/50%', '/walls/address:helen/50%25'],
])('fetches a board by its link %s', async (permanent, path) => {
  globalThis.fetch = jest.fn(async () => Response.json(aWall({ id: 7 })));
  await fetchKnownWall(new ApiClient('corkel.test'), { id: 7, links: { permanent } });
  expect(jest.mocked(fetch).mock.calls.map(([url]) => url)).toEqual([`https://corkel.test${path}`]);
});
