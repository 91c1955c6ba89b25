import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { ApiClientProvider } from '@/core/rest/ApiClientProvider';
import { useAttachmentAttributes } from './useAttachmentAttributes';

const queryClient = new QueryClient();
afterEach(() => queryClient.clear());

const wrapper = ({ children }: PropsWithChildren) => (
  <QueryClientProvider client={queryClient}>
    <ApiClientProvider host="corkel.test">{children}</ApiClientProvider>
  </QueryClientProvider>
);

it('cancels the request when the view disappears before the response arrives', () => {
  globalThis.fetch = jest.fn(
    (_, options) => new Promise((_, reject) => options?.signal?.addEventListener('abort', reject)),
  );
  const { unmount } = renderHook(() => useAttachmentAttributes('https://museum.test/'), {
    wrapper,
  });
  unmount();
  expect(jest.mocked(fetch).mock.lastCall?.[1]?.signal?.aborted).toBe(true);
});
