import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { renderHook, waitFor } from '@testing-library/react-native';
import { createHttpRequestFactory } from './createHttpRequestFactory';
import { createUseApiRequestHook } from './createUseApiRequestHook';
import { useHttpRequestQuery } from './useHttpRequest';

const fetchWall = createHttpRequestFactory((id: number) => ({
  endpoint: `/walls/${id}`,
  processResponse: (response) => response.json() as Promise<{ id: number }>,
}));

const sentTo = () => jest.mocked(fetch).mock.lastCall?.[0];

beforeEach(() => {
  globalThis.fetch = jest.fn(async () => new Response('{"id":12}'));
});

let connection = { host: '', authToken: '' };

function withSuffix({ host, authToken }: { host?: string | null; authToken?: string | null }) {
  return { host: `${host}.corkel.test`, authToken };
}

it.each([
  ['a single hook', createUseApiRequestHook(() => ({ ...connection }), withSuffix)],
  [
    'separate hooks for host and token',
    createUseApiRequestHook(
      { useHost: () => connection.host, useAuthToken: () => connection.authToken },
      { processHost: (host) => `${host}.corkel.test`, processAuthToken: (token) => token },
    ),
  ],
])(
  'uses the connection from %s, and returns the same function until the connection changes',
  (_, useRequest) => {
    connection = { host: 'maple', authToken: 'first' };
    const { result, rerender } = renderHook(() => useRequest(fetchWall));
    const first = result.current;

    rerender({});
    expect(result.current).toBe(first);
    void first(12);
    expect(sentTo()).toBe('https://maple.corkel.test/walls/12');

    connection = { host: 'maple', authToken: 'second' };
    rerender({});
    expect(result.current).not.toBe(first);
  },
);

it('sends the request through React Query, and aborts it on unmount', async () => {
  const queryClient = new QueryClient();
  const wrapper = ({ children }: React.PropsWithChildren) => (
    <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
  );
  const useWall = (id: number) =>
    useHttpRequestQuery(fetchWall, {
      host: 'corkel.test',
      queryKey: ['wall', id],
      requestParams: [id],
    });

  const { result } = renderHook(() => useWall(12), { wrapper });
  await waitFor(() => expect(result.current.data).toEqual({ id: 12 }));
  expect(sentTo()).toBe('https://corkel.test/walls/12');

  jest
    .mocked(fetch)
    .mockImplementation(
      (_, options) =>
        new Promise((_, reject) => options?.signal?.addEventListener('abort', reject)),
    );
  renderHook(() => useWall(13), { wrapper }).unmount();
  expect(jest.mocked(fetch).mock.lastCall?.[1]?.signal?.aborted).toBe(true);
});
