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
  getCustomTabsSupportingBrowsersAsync: async () => ({ browserPackages: [] }),
  warmUpAsync: async () => {},
  coolDownAsync: async () => {},
}));

beforeEach(() => {
  bindStore({ getState: () => ({ person: 0 }) } as never);
  globalThis.fetch = jest.fn(async () =>
    Response.json({ access_token: 'token', token_type: 'bearer' }),
  );
});

/** Signs in on a page that leads back with the given `state`, or with the one it was opened with. */
async function signIn({ state }: { state?: string }) {
  jest.mocked(browser.openAuthSessionAsync).mockImplementation(async (address) => {
    const asked = new URL(address).searchParams;
    const answer = new URLSearchParams({ code: 'one-time', state: state ?? asked.get('state')! });
    return { type: 'success', url: `${asked.get('redirect_uri')}?${answer}` };
  });
  const heard = { onSuccess: jest.fn(), onError: jest.fn() };
  const app = { clientId: 'app', clientSecret: 'secret', hostname: 'corkel.test' };
  const { result } = renderHook(() => useAuthRequest({ ...app, ...heard }));
  await waitFor(() => expect(result.current.request).not.toBeNull());
  await act(async () => void (await result.current.promptAsync()));
  await waitFor(() => expect(result.current.isLoading).toBe(false));
  return heard;
}

it('exchanges the code of the page that it opened', async () => {
  const { onSuccess } = await signIn({});
  expect(onSuccess).toHaveBeenCalledWith(expect.objectContaining({ authToken: 'token' }));
});

it('takes no code that somebody else put in the way', async () => {
  const { onSuccess, onError } = await signIn({ state: 'forged' });
  expect(onError).toHaveBeenCalledTimes(1);
  expect(onSuccess).not.toHaveBeenCalled();
  expect(fetch).not.toHaveBeenCalled();
});
