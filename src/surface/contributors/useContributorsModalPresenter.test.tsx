import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { ApiClientProvider } from '@/core/rest/ApiClientProvider';
import { useContributorsModalPresenter } from './useContributorsModalPresenter';

const wrapper = ({ children }: PropsWithChildren) => (
  <ApiClientProvider host="corkel.test">{children}</ApiClientProvider>
);

const replies: Record<string, object> = {
  '/api/7/walls/12/contributors': { contributorIds: [7, 8, 9] },
  '/api/7/walls/13/contributors': { contributorIds: [9] },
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
});
