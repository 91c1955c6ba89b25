import { push } from '@/core/navigation/service';
import { bindStore } from '@/core/store/store';
import { aWall } from '@/records/records.testing';
import { Corkel } from './Corkel';

jest.mock('@/core/capabilities/hasCapability', () => ({ hasCapability: () => false }));
jest.mock('@/core/navigation/service', () => ({ push: jest.fn(), navigationRef: {} }));

const url = 'https://corkel.test/ms_maple/field-trip';
const board = aWall();
const boardScreen = ['CorkelScreen', expect.objectContaining({ corkel: board, hardBack: false })];
const accessPage = ['BlankScreen', expect.objectContaining({ page: 'accessUser', uri: url })];

const navigator = { push: jest.fn() };
const onError = jest.fn();
const outcome = () => [...jest.mocked(push).mock.calls, ...onError.mock.calls];

beforeEach(() => {
  jest.clearAllMocks();
  for (const level of ['log', 'warn'] as const) jest.spyOn(console, level).mockReturnValue();
  bindStore({ getState: () => ({ app: { user: { id: 7 } } }), dispatch() {} } as never);
});

it.each([
  ['opens a board', board, boardScreen],
  ['opens the page for requesting access to a private board', { private: true }, accessPage],
  ['reports why the service refuses to return a board', { error: 'It is gone.' }, ['It is gone.']],
  [
    'reports an error if the response contains no board',
    {},
    ['Something went wrong. Please try again.'],
  ],
])('%s', async (_, reply, expected) => {
  globalThis.fetch = jest.fn(async () => new Response(JSON.stringify(reply)));
  const opening = Corkel.openCorkelURL(navigator, url, onError);
  expect(Corkel.requestAccessUri).toBe(url);
  await opening;
  expect(Corkel.requestAccessUri).toBe('');
  expect(outcome()).toEqual([expected]);
});

it('reports why a restricted board without a URL cannot be opened', () => {
  Corkel.openCorkel(navigator, { private: true }, onError);
  expect(outcome()).toEqual([['You do not have permission to access this corkel.']]);
});
