import { act, renderHook, waitFor } from '@testing-library/react-native';
import { loadClipboardData } from './clipboardContent';
import { useContentPickerClipboardSection } from './useContentPickerClipboardSection';

const mockClipboard = { image: '', text: '' };
const mockListeners = { copy: new Set<() => void>(), app: new Set<(state: string) => void>() };
const mockSubscribe = (listeners: Set<any>) => (listener: unknown) => {
  listeners.add(listener);
  return () => listeners.delete(listener);
};
jest.mock('@/platform/clipboard', () => ({
  hasClipboardImage: async () => mockClipboard.image !== '',
  hasClipboardText: async () => mockClipboard.text !== '',
  readClipboard: async () => mockClipboard.text,
  readClipboardUrl: async () => mockClipboard.text,
  readClipboardImage: async () => mockClipboard.image,
  onClipboardChange: (listener: () => void) => mockSubscribe(mockListeners.copy)(listener),
}));
jest.mock('@/platform/appState', () => ({
  onAppStateChange: (listener: () => void) => mockSubscribe(mockListeners.app)(listener),
}));
jest.mock('@/platform/localFiles', () => ({
  localFiles: {
    writeToCache: async (name: string) => `file:///cache/${name}`,
    size: async () => 4,
  },
}));

const copy = (content: Partial<typeof mockClipboard>) =>
  Object.assign(mockClipboard, { image: '', text: '' }, content);
const changeAppState = (...states: string[]) =>
  act(async () =>
    states.forEach((state) => mockListeners.app.forEach((listener) => listener(state))),
  );

it('follows the clipboard while the picker is open, even if another app changes it', async () => {
  copy({ text: 'https://example.org/a' });
  const { result, rerender } = renderHook(
    ({ isOpen }: { isOpen: boolean }) => useContentPickerClipboardSection(isOpen).items[0],
    { initialProps: { isOpen: false } },
  );
  expect(result.current).toMatchObject({ disabled: true });

  rerender({ isOpen: true });
  await waitFor(() =>
    expect(result.current).toMatchObject({ disabled: false, subtitle: 'example.org' }),
  );

  copy({ text: 'volcano' });
  await act(async () => mockListeners.copy.forEach((listener) => listener()));
  expect(result.current).toMatchObject({ disabled: false, subtitle: undefined });

  copy({ image: 'picture', text: 'its name' });
  await changeAppState('inactive', 'active');
  expect(result.current?.subtitle).toBeUndefined();
  await changeAppState('background', 'active');
  expect(result.current?.subtitle).toBe('Image');

  rerender({ isOpen: false });
  expect(result.current).toMatchObject({ disabled: true });
  expect([mockListeners.copy.size, mockListeners.app.size]).toEqual([0, 0]);
});

it('returns a copied picture as a file, even if the clipboard also has text', async () => {
  copy({ image: 'data:image/png;base64,AAAA', text: 'its name' });
  const data = await loadClipboardData();
  const name = expect.stringMatching(/^[\w-]{21}\.png$/);
  expect(data).toMatchObject({ type: 'image', file: { name, size: 4, type: 'image/png' } });
});
