import { hasCapability } from '@/core/capabilities/hasCapability';
import { navigationRef, push } from '@/core/navigation/service';
import { showMessage } from '@/core/requests/alerts';
import { bindStore } from '@/core/store/store';
import { aWall } from '@/records/records.testing';
import { toCamelCaseKeys } from '@/records/keyCase';

import { openCorkel } from './openCorkel';

jest.mock('@/core/capabilities/hasCapability', () => ({ hasCapability: jest.fn() }));
jest.mock('@/core/navigation/service', () => ({
  push: jest.fn(),
  navigationRef: {},
}));
jest.mock('@/core/requests/alerts', () => ({ showMessage: jest.fn(async () => {}) }));

const url = 'https://corkel.test/ms_maple/field-trip';
const wall = aWall() as never;
const boardFromList = toCamelCaseKeys({
  ...aWall(),
  name: undefined,
  namespace: undefined,
}) as never;

beforeEach(() => {
  jest.clearAllMocks();
  jest.mocked(hasCapability).mockReturnValue(false);
  jest.spyOn(console, 'log').mockReturnValue();
  bindStore({
    getState: () => ({ app: { user: { id: 7 }, token: 'stored' } }),
    dispatch() {},
  } as never);
  mockServiceReply(wall);
});

const mockServiceReply = (reply: unknown, status = 200) => {
  globalThis.fetch = jest.fn(async () => new Response(JSON.stringify(reply), { status }));
};
const lookups = () => jest.mocked(fetch).mock.calls.map(([address]) => address);
const sentToken = () =>
  new Headers(jest.mocked(fetch).mock.calls[0]![1]!.headers).get('Authorization');

it.each([
  [{}],
  [{ url: 'field trip' }],
  [{ url: 'https://corkel.test/_/invite/x' }],
  [{ url: 'https://corkel.test/ms_maple' }],
])('finds nothing to open in %j, and sends no request', async (options) => {
  await expect(openCorkel(options)).resolves.toBe(false);
  expect(fetch).not.toHaveBeenCalled();
});

it("looks up a linked board, and passes the link's options to its screen", async () => {
  const link = `${url}/wish/5?widget_action=open_post_composer`;
  await openCorkel({ url: link, oauth_token: 'linked', postToExpand: 5 });
  expect(lookups()).toEqual(['https://corkel.test/walls/address:ms_maple/field-trip']);
  expect(sentToken()).toBe('Bearer linked');
  expect(push).toHaveBeenCalledWith('CorkelScreen', {
    corkel: wall,
    postToExpand: 5,
    hardBack: true,
    oauthToken: 'linked',
    url: link,
    sentCorkelIsFullWall: true,
    shouldOpenPostComposerOnMount: true,
  });
});

it('opens a board on a foreign host without a token, and never in the native screen', async () => {
  // The native screen would show the service's own board with the same path.
  jest.mocked(hasCapability).mockReturnValue(true);
  await openCorkel({ url: 'https://foreign.test/a/b', oauth_token: 'linked' });
  expect(sentToken()).toBeNull();
  const params = expect.objectContaining({ url: 'https://foreign.test/a/b' });
  expect(push).toHaveBeenCalledWith('CorkelScreen', params);
});

it('opens a board once, even if it is tapped several times', async () => {
  const routes: object[] = [];
  jest.mocked(push).mockImplementation((name, params) => void routes.push({ name, params }));
  Object.assign(navigationRef, {
    current: { getCurrentRoute: () => routes.at(-1), getRootState: () => ({ routes }) },
  });
  await Promise.all([openCorkel({ url }), openCorkel({ url })]);
  await openCorkel({ url });
  await openCorkel({ corkel: wall });
  expect(routes).toHaveLength(1);

  await openCorkel({ url, postToExpand: 5 });
  expect(routes).toHaveLength(2);
  Object.assign(navigationRef, { current: null });
});

it.each([
  ['found by its URL', { url }],
  [
    'from a list',
    { corkel: { ...aWall(), ...(boardFromList as object), archivedAt: '2026-01-02' } },
  ],
  ['from the clipboard', { corkel: toCamelCaseKeys({ ...aWall(), is_archived: true }) }],
])('shows an alert if a board %s is archived', async (_, options) => {
  mockServiceReply({ ...aWall(), is_archived: true });
  await expect(openCorkel(options as never)).resolves.toBe(true);
  expect(showMessage).toHaveBeenCalledWith(expect.any(String), 'Archived Corkel');
  expect(push).not.toHaveBeenCalled();
});

it.each([{ private: true }, { password: true }, { message: 'Unauthorized' }])(
  'opens the page for requesting access if the response is %j',
  async (reply) => {
    mockServiceReply(reply, 401);
    await expect(openCorkel({ url, page: 'accessGuest' })).resolves.toBe(true);
    const params = { page: 'accessGuest', title: 'Request access', canGoForward: true, uri: url };
    expect(push).toHaveBeenCalledWith('BlankScreen', params);
    await expect(openCorkel({ corkel: reply })).rejects.toThrow('Invalid url.');
  },
);

it("rejects with the service's error message if the board can't be loaded", async () => {
  mockServiceReply({ error: 'This corkel does not exist.' }, 404);
  await expect(openCorkel({ url })).rejects.toThrow('This corkel does not exist.');
});

it.each([
  ['found by its URL', { url }],
  ['from a search', { corkel: boardFromList }],
])('opens a board %s in the native screen if the nativeSurface flag is on', async (_, options) => {
  jest.mocked(hasCapability).mockReturnValue(true);
  await openCorkel(options);
  expect(push).toHaveBeenCalledWith('SurfaceScreen', {
    id: 12,
    namespace: 'ms_maple',
    name: 'field-trip',
    previewMetadata: expect.objectContaining({ title: 'Field trip', luminanceName: 'dark' }),
  });
});
