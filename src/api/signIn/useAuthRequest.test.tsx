import { act, renderHook, waitFor } from '@testing-library/react-native';
import * as browser from 'expo-web-browser';
import { bindStore } from '@/core/store/store';
import { useAuthRequest } from './useAuthRequest';

jest.mock('expo-constants', () => ({
  ...jest.requireActual('expo-constants'),
  __esModule: true,
  default: { executionEnvironment: 'standalone', expoConfig: { scheme: 'corkel' } },
}));
jest.mock('expo-web-browser', () => ({
  openAuthSessionAsync: jest.fn(),
  dismissAuthSession: jest.fn(),
  warmUpAsync: async () => {},
  coolDownAsync: async () => {},
}));

let mockFollow = (_url: string) => {};
jest.mock('@/platform/links', () => ({
  findBrowser: async () => undefined,
  onIncomingUrl(listener: typeof mockFollow) {
    mockFollow = listener;
    return () => {};
  },
}));

beforeEach(() => {
  bindStore({ getState: () => ({ person: 0 }) } as never);
  globalThis.fetch = jest.fn(async () =>
    Response.json({ access_token: 'token', token_type: 'bearer' }),
  );
});

type Answer = { state?: string; isLate?: boolean };

/**
 * Signs in on a page that leads back with the given `state`, or with the one it was opened with. Late comes what the
 * browser brings only after the person has been back in the app.
 */
async function signIn({ state, isLate = false }: Answer) {
  let link = '';
  jest.mocked(browser.openAuthSessionAsync).mockImplementation(async (address) => {
    const asked = new URL(address).searchParams;
    const answer = new URLSearchParams({ code: 'one-time', state: state ?? asked.get('state')! });
    link = `${asked.get('redirect_uri')}?${answer}`;
    if (isLate) return { type: 'dismiss' as never };
    // Whoever listens for links hears this one, too.
    mockFollow(link);
    return { type: 'success', url: link };
  });
  const heard = { onSuccess: jest.fn(), onError: jest.fn() };
  const app = { clientId: 'app', clientSecret: 'secret', hostname: 'corkel.test' };
  const { result } = renderHook(() => useAuthRequest({ ...app, ...heard }));
  await waitFor(() => expect(result.current.request).not.toBeNull());
  await act(async () => void (await result.current.promptAsync()));
  if (isLate) await act(async () => mockFollow(link));
  await waitFor(() => expect(result.current.isLoading).toBe(false));
  return heard;
}

it.each([false, true])(
  'exchanges the code of the page that it opened; late: %s',
  async (isLate) => {
    const { onSuccess } = await signIn({ isLate });
    expect(onSuccess).toHaveBeenCalledWith(expect.objectContaining({ authToken: 'token' }));
    expect(fetch).toHaveBeenCalledTimes(1);
  },
);

it.each([
  [false, 1],
  [true, 0],
])('takes no code that somebody else put in the way; late: %s', async (isLate, alerts) => {
  const { onSuccess, onError } = await signIn({ state: 'forged', isLate });
  expect(onError).toHaveBeenCalledTimes(alerts);
  expect(onSuccess).not.toHaveBeenCalled();
  expect(fetch).not.toHaveBeenCalled();
});
