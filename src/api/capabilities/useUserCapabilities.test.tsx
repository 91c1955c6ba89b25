import { NavigationContext } from '@react-navigation/native';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { createStore } from 'redux';
import { CapabilityOverrideStore } from '@/core/capabilities/CapabilityOverrideStore';
import { useCurrentUser } from '../people/useCurrentUser';
import { useUserCapabilities } from './useUserCapabilities';

const mockRequest = jest.fn();
const mockClient = { request: mockRequest };
jest.mock('@/core/rest/ApiClientProvider', () => ({ useApiClient: () => mockClient }));

type App = { token: string | null; user: { email: string } | null };

function renderFor<Value>(useValue: () => Value, app: App, { isFocused = true } = {}) {
  const store = createStore((state = { app }, action: { type: string; app?: App }) =>
    action.app ? { app: action.app } : state,
  );
  const navigation = { isFocused: () => isFocused, addListener: () => () => {} };
  const client = new QueryClient({ defaultOptions: { queries: { gcTime: Infinity } } });
  const wrapper = ({ children }: PropsWithChildren) => (
    <Provider store={store}>
      <QueryClientProvider client={client}>
        <NavigationContext value={navigation as never}>{children}</NavigationContext>
      </QueryClientProvider>
    </Provider>
  );
  const { result } = renderHook(useValue, { wrapper });
  return { result, signInAs: (next: App) => act(() => store.dispatch({ type: 'set', app: next })) };
}

const ann = { token: 'a', user: { email: 'ann@corkel.test' } };

beforeEach(() => {
  mockRequest.mockReset();
  mockRequest.mockImplementation(async (_request, { authToken }) => ({
    name: `User of ${authToken}`,
    beta: true,
  }));
  const groups = [
    { groupId: 'internal', matchers: [{ matchType: 'exact', values: ['ann@corkel.test'] }] },
  ];
  const values = { test_user_groups: { groups } };
  globalThis.fetch = async () => ({ ok: true, json: async () => values }) as Response;
});

it('never returns the user of an earlier sign-in', async () => {
  const { result, signInAs } = renderFor(useCurrentUser, ann);
  await waitFor(() => expect(result.current.user).toMatchObject({ name: 'User of a' }));

  signInAs({ token: 'b', user: null });
  expect(result.current.user).toBeNull();
  await waitFor(() => expect(result.current.user).toMatchObject({ name: 'User of b' }));
});

it.each([
  ['no user is signed in', { token: null, user: null }, true],
  ['another screen covers this one', ann, false],
])('does not request the user while %s', async (_, app, isFocused) => {
  const { result } = renderFor(useCurrentUser, app, { isFocused });
  await act(async () => {});
  expect(result.current.user).toBeNull();
  expect(mockRequest).not.toHaveBeenCalled();
});

it('returns why a feature is on, and the header that reports it to the service', async () => {
  const { result } = renderFor(useUserCapabilities, ann);
  await waitFor(() =>
    expect(result.current.capabilityResolutions.widePosts).toEqual({
      hasCapability: true,
      source: { type: 'groupDefault', group: 'internal', fromPlatformOverride: false },
    }),
  );
  expect(result.current.capabilityResolutions.webLogin.source.type).toBe('globalOverride');
  expect(result.current.capabilityResolutions.postDrafts.source.type).toBe('none');
  expect(result.current.capabilityHeaders).toEqual({ 'KV-Capabilities': 'appOpenInMap' });

  act(() => void CapabilityOverrideStore.getState().setCapability('appOpenInMap', false));
  expect(result.current.capabilityResolutions.appOpenInMap).toEqual({
    hasCapability: false,
    source: { type: 'storage' },
  });
  expect(result.current.capabilityHeaders).toEqual({});
});
