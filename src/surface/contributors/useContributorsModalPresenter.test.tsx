import { act, renderHook, waitFor } from '@testing-library/react-native';
import { useEffect, useEffectEvent, type PropsWithChildren } from 'react';
import { ApiClientProvider } from '@/core/rest/ApiClientProvider';
import { useSurfaceUserProfiles } from '../posts/useSurfaceUserProfiles';
import { useContributorsModalPresenter } from './useContributorsModalPresenter';

const wrapper = ({ children }: PropsWithChildren) => (
  <ApiClientProvider host="corkel.test">{children}</ApiClientProvider>
);

/** Never responds. Rejects only if the request is cancelled. */
const loseResponse = ({ signal }: RequestInit = {}) =>
  new Promise<Response>((_, reject) => signal?.addEventListener('abort', reject));

const replies: Record<string, object> = {
  '/api/7/walls/12/contributors': { contributorIds: [7, 8, 9] },
  '/api/7/walls/13/contributors': { contributorIds: [9] },
  '/api/7/walls/16/contributors': { contributorIds: [1, 2, 3, 4, 5] },
  '/api/7/users/7': { data: { attributes: { id: 7, username: 'maple' } } },
  '/api/7/users/8': { errors: [{ status: '404', title: 'Not found', detail: 'Gone' }] },
  '/api/7/users/9': { data: { attributes: { id: 9, username: 'birch' } } },
};

it('skips contributors that cannot be loaded, and refetches the list when it opens or the board changes', async () => {
  globalThis.fetch = jest.fn(async (address) => {
    return new Response(JSON.stringify(replies[new URL(String(address)).pathname]));
  });
  const { result, rerender } = renderHook(
    (props: { wallId: number; builderId?: number }) => useContributorsModalPresenter(props),
    { wrapper, initialProps: { wallId: 12 } },
  );
  const names = () => result.current.contributors.map(({ username }) => username);
  expect(fetch).not.toHaveBeenCalled();

  rerender({ wallId: 12, builderId: 7 });
  await waitFor(() => expect(names()).toEqual(['maple', 'birch']));

  rerender({ wallId: 13, builderId: 7 });
  await waitFor(() => expect(names()).toEqual(['birch']));

  replies['/api/7/walls/13/contributors'] = { contributorIds: [9, 7] };
  act(() => result.current.setVisible(true));
  await waitFor(() => expect(names()).toEqual(['maple', 'birch']));
  const paths = jest.mocked(fetch).mock.calls.map(([address]) => new URL(String(address)).pathname);
  // The user who was already in the list isn't fetched again.
  expect(paths.filter((path) => path === '/api/7/users/9')).toHaveLength(1);
});

it('refetches the list when the user opens it, if the first response is still missing', async () => {
  let sendFirstReply = (_: Response) => {};
  globalThis.fetch = jest
    .fn(async (address) => Response.json(replies[new URL(String(address)).pathname]))
    .mockReturnValueOnce(new Promise((resolve) => (sendFirstReply = resolve)));
  const { result } = renderHook(() => useContributorsModalPresenter({ wallId: 13, builderId: 7 }), {
    wrapper,
  });
  act(() => result.current.setVisible(true));
  await waitFor(() => expect(result.current.contributors).not.toEqual([]));
  await act(async () => sendFirstReply(Response.json({ contributorIds: [] })));
  expect(result.current.contributors).not.toEqual([]);
});

it("loads each contributor once and with few renders, and leaves one of Android's connections free for other requests", async () => {
  const ids = Array.from({ length: 30 }, (_, index) => 100 + index);
  let requestCount = 0;
  let pendingCount = 0;
  let maxCount = 0;
  globalThis.fetch = async (address) => {
    const id = Number(new URL(String(address)).pathname.split('/').at(-1));
    if (Number.isNaN(id)) return Response.json({ contributorIds: ids });
    requestCount += 1;
    pendingCount += 1;
    maxCount = Math.max(maxCount, pendingCount);
    await new Promise((resolve) => setTimeout(resolve, 20));
    pendingCount -= 1;
    return Response.json({ data: { attributes: { id, username: `user${id}` } } });
  };
  let renderCount = 0;
  const { result } = renderHook(
    () => {
      renderCount += 1;
      return useContributorsModalPresenter({ wallId: 14, builderId: 7 });
    },
    { wrapper },
  );
  await waitFor(() => expect(pendingCount).toBeGreaterThan(0));
  act(() => result.current.setVisible(true));
  await waitFor(() => expect(result.current.contributors).toHaveLength(ids.length));
  expect(requestCount).toBe(ids.length);
  expect(maxCount).toBeLessThan(5);
  expect(renderCount).toBeLessThan(6);
});

function useAuthors() {
  const fetchAuthors = useEffectEvent(useSurfaceUserProfiles().fetchUserProfiles);
  useEffect(() => void fetchAuthors([1, 2, 3, 4, 5]), []);
}

it.each([
  ['contributors', () => useContributorsModalPresenter({ wallId: 16, builderId: 1 })],
  ['authors', useAuthors],
])(
  "does not wait for lost responses about the previous board's %s",
  async (_, usePreviousBoard) => {
    let lostCount = 0;
    globalThis.fetch = (address, options) => {
      const reply = replies[new URL(String(address)).pathname];
      if (reply) return Promise.resolve(Response.json(reply));
      lostCount += 1;
      return loseResponse(options);
    };
    const previous = renderHook(usePreviousBoard, { wrapper });
    await waitFor(() => expect(lostCount).toBe(4));
    previous.unmount();

    const { result } = renderHook(
      () => useContributorsModalPresenter({ wallId: 13, builderId: 7 }),
      { wrapper },
    );
    // Without being cancelled, the lost requests would time out after 30 seconds.
    await waitFor(() => expect(result.current.contributors).not.toEqual([]), { timeout: 20_000 });
  },
);
