import { renderHookForUser } from '@/api/renderHookForUser.testing';
import { useAttachmentAttributes } from './useAttachmentAttributes';

it('cancels the request when the view disappears before the response arrives', () => {
  let url: string | undefined;
  const { rerender, unmount } = renderHookForUser(() => useAttachmentAttributes(url), {});
  globalThis.fetch = jest.fn(
    (_, request) =>
      new Promise<Response>((_, reject) => request?.signal?.addEventListener('abort', reject)),
  );
  url = 'https://museum.test/';
  rerender({});
  const signal = jest.mocked(fetch).mock.lastCall?.[1]?.signal;
  expect(signal?.aborted).toBe(false);
  unmount();
  expect(signal?.aborted).toBe(true);
});
