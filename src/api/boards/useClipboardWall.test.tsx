import { waitFor } from '@testing-library/react-native';
import { readClipboard } from '@/platform/clipboard';
import { aWall } from '@/records/records.testing';
import { renderHookForUser } from '../renderHookForUser.testing';
import { useClipboardWall } from './useClipboardWall';
import { extractFetchWallDataUriFromWallUrl, isCorkelWallUrl } from './wallUrl';

jest.mock('@/platform/clipboard');

it.each([
  ['https://corkel.test/ada/volcanoes', '/walls/address:ada/volcanoes'],
  ['https://corkel.test/ada/volcanoes/wish/12?from=mail#top', '/walls/address:ada/volcanoes'],
  ['https://acme.corkel.test/helen/r%2Fd', '/walls/address:helen/r%2Fd'],
  ['https://corkel.test/people/plans', '/walls/address:people/plans'],
  ['  https://corkel.test/ada/volcanoes\n', '/walls/address:ada/volcanoes'],
  ['https://corkel.test/ada', undefined],
  ['https://corkel.test/_/invite?friendly=volcanoes', undefined],
  ['https://corkel.test/dashboard/team/science', undefined],
  ['https://foreign.test/ada/volcanoes', undefined],
  ['https://foreign.test/https://corkel.test/ada/volcanoes', undefined],
  ['ada/volcanoes', undefined],
  ['', undefined],
])('extracts the API path of a board from "%s": %s', (text, path) => {
  expect(isCorkelWallUrl(text)).toBe(path !== undefined);
  if (path) expect(extractFetchWallDataUriFromWallUrl(text)).toBe(path);
});

const path = 'GET /walls/address:ada/volcanoes';

it.each([
  [
    'offers a board whose URL is in the clipboard',
    'https://corkel.test/ada/volcanoes',
    aWall(),
    [path],
  ],
  [
    'does not offer a board that the user may not see',
    'https://corkel.test/ada/volcanoes',
    { private: true, message: 'Unauthorized' },
    [path],
  ],
  ['does not send other texts to the service', 'my secret', undefined, []],
])('%s', async (_, text, reply, requests) => {
  jest.mocked(readClipboard).mockResolvedValue(text);
  const { result, sent } = renderHookForUser(useClipboardWall, { [path]: reply });
  const offered =
    reply && 'id' in reply ? expect.objectContaining({ createdAt: reply.created_at }) : null;
  await waitFor(() => expect(result.current.clipboardWall).toEqual(offered));
  expect(sent).toEqual(requests);
});

it('offers no board if the copied one does not exist, even after it has offered another one', async () => {
  jest.mocked(readClipboard).mockResolvedValue('https://corkel.test/ada/volcanoes');
  const { result } = renderHookForUser(useClipboardWall, {
    [path]: aWall(),
    'GET /walls/address:ada/gone': { error: 'Not found' },
  });
  await waitFor(() => expect(result.current.clipboardWall).toBeTruthy());

  jest.mocked(readClipboard).mockResolvedValue('https://corkel.test/ada/gone');
  void result.current.refetchClipboardWall();
  await waitFor(() => expect(result.current.clipboardWall).toBeNull());
});
