import { hasCapability } from '@/core/capabilities/hasCapability';
import { RequestClass } from '@/core/requests/RequestClass';
import { bindStore } from '@/core/store/store';
import { aWall } from '@/records/fixtures';
import { Corkel } from './Corkel';

jest.mock('@/core/capabilities/hasCapability', () => ({ hasCapability: jest.fn() }));

const url = 'https://corkel.test/ms_maple/field-trip';
const board = aWall();
const accessPage = { title: 'Request access', canGoForward: true, uri: url };

const signIn = (user: object | null) => bindStore({ getState: () => ({ app: { user } }) } as never);

async function open(result: unknown) {
  jest.spyOn(RequestClass, 'findCorkel').mockResolvedValue(result as never);
  const push = jest.fn();
  const onError = jest.fn();
  await Corkel.openCorkelURL({ push } as never, url, onError);
  expect(Corkel.requestAccessUri).toBe('');
  return [...push.mock.calls, ...onError.mock.calls];
}

it.each([
  ['a board', board, ['CorkelScreen', { corkel: board }]],
  ['a private board', { private: true }, ['BlankScreen', { page: 'accessUser', ...accessPage }]],
  ['a locked board', { password: true }, ['BlankScreen', { page: 'accessUser', ...accessPage }]],
  ['another reply', {}, ['Something went wrong. Please try again.']],
])('opens %s', async (_, result, outcome) => {
  signIn({ id: 7 });
  await expect(open(result)).resolves.toEqual([outcome]);
});

it('opens the native board where it is on', async () => {
  jest.mocked(hasCapability).mockReturnValueOnce(true);
  const previewMetadata = expect.objectContaining({ title: 'Field trip', luminanceName: 'dark' });
  await expect(open(board)).resolves.toEqual([
    ['SurfaceScreen', { namespace: 'ms_maple', name: 'field-trip', previewMetadata }],
  ]);
});

it('lets a guest ask for access', async () => {
  signIn(null);
  const [[, params]] = (await open({ message: 'Unauthorized' })) as [[string, object]];
  expect(params).toMatchObject({ page: 'accessGuest' });
});

it('asks for access to each of two boards opened at once', async () => {
  jest.spyOn(RequestClass, 'findCorkel').mockResolvedValue({ private: true } as never);
  const push = jest.fn();
  const urls = [url, 'https://corkel.test/ms_maple/poems'];
  await Promise.all(urls.map((one) => Corkel.openCorkelURL({ push }, one, jest.fn())));
  expect(push.mock.calls.map(([, { uri }]) => uri)).toEqual(urls);
});

it('tells why a board without a known address stays closed', () => {
  const onError = jest.fn();
  Corkel.openCorkel({ push: jest.fn() }, { private: true }, onError);
  expect(onError).toHaveBeenCalledWith('You do not have permission to access this corkel.');
});

it('tells of a failed lookup, and forgets the address', async () => {
  jest.spyOn(RequestClass, 'findCorkel').mockRejectedValue('Something went wrong.');
  const onError = jest.fn();
  await Corkel.openCorkelURL({ push: jest.fn() }, url, onError);
  expect(onError).toHaveBeenCalledWith('Something went wrong.');
  expect(Corkel.requestAccessUri).toBe('');
});
