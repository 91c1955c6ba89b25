import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { z } from 'zod';
import { keyValueStore } from '@/platform/keyValueStore';
import { updateRemoteConfig } from './remoteConfig';
import { RemoteConfigRegistry, remoteConfigRegistry } from './remoteConfigRegistry';
import { useRemoteConfig } from './useRemoteConfig';

const storageKey = '@corkel/main-app:remote-config';

const mockFetch = (values: object) => {
  globalThis.fetch = jest.fn(async () => ({ ok: true, json: async () => values }) as Response);
};
const mockFailedFetch = () => {
  globalThis.fetch = jest.fn().mockRejectedValue(new TypeError('Network request failed'));
};

beforeEach(() => void jest.spyOn(console, 'warn').mockReturnValue());

it('parses a value as the type of its default, and falls back to the default', async () => {
  const registry = new RemoteConfigRegistry()
    .register({ columns: 2, wide: false, title: 'Boards', columnsOfTablet: 4 })
    .register({ title: 'My boards' });
  mockFetch({ columns: '3', wide: true, columnsOfTablet: 'many' });
  expect(await updateRemoteConfig()).toBe(true);

  const read = () => [registry.get('columns'), registry.get('wide'), registry.get('title')];
  expect(read()).toEqual([3, true, 'My boards']);
  expect(registry.get('columnsOfTablet')).toBe(4);
  expect(remoteConfigRegistry.get('post_modal_editor_path_v3')).toMatch(
    /^\/static\/\d{13}\/mobile_app\/editor_v3$/,
  );

  expect(await updateRemoteConfig()).toBe(false);
  mockFailedFetch();
  await expect(updateRemoteConfig()).rejects.toThrow();
  expect(read()).toEqual([3, true, 'My boards']);
});

it('uses the values from the previous launch if no new ones can be fetched', async () => {
  mockFetch({ columns: 5 });
  await updateRemoteConfig();

  const stored = (await keyValueStore.getItem(storageKey))!;
  jest.resetModules();
  const storage = await import('@/platform/keyValueStore');
  await storage.keyValueStore.setItem(storageKey, stored);
  const relaunched = await import('./remoteConfig');
  mockFailedFetch();
  await relaunched.updateRemoteConfig().catch(() => {});
  expect(relaunched.readRemoteValue('columns', 'number')).toBe(5);
});

it('can fetch new values after an earlier request got no response', async () => {
  jest.useFakeTimers();
  globalThis.fetch = jest.fn(() => new Promise<Response>(() => {}));
  void updateRemoteConfig().catch(() => {});
  await jest.advanceTimersByTimeAsync(60_000);
  jest.useRealTimers();

  mockFetch({ columns: 6 });
  void updateRemoteConfig();
  await waitFor(() => expect(fetch).toHaveBeenCalled());
});

describe('useRemoteConfig with an object', () => {
  const shape = z.object({ groups: z.array(z.string()) });
  const initial = { groups: [] };

  function renderRemoteConfig() {
    const client = new QueryClient({ defaultOptions: { queries: { gcTime: Infinity } } });
    const wrapper = ({ children }: { children: ReactNode }) => (
      <QueryClientProvider client={client}>{children}</QueryClientProvider>
    );
    return renderHook(() => useRemoteConfig('test_groups', shape, initial), { wrapper }).result;
  }

  it('returns the value once it has been fetched', async () => {
    mockFetch({ test_groups: { groups: ['beta'] } });
    const result = renderRemoteConfig();
    expect(result.current).toBe(initial);
    await waitFor(() => expect(result.current).toEqual({ groups: ['beta'] }));
  });

  it('keeps the previous value when the new one is invalid', async () => {
    mockFetch({ test_groups: '{"groups": "beta"}' });
    const result = renderRemoteConfig();
    await waitFor(() =>
      expect(console.warn).toHaveBeenCalledWith(
        '[useRemoteConfig] Failed to parse remote config value for key "test_groups"',
        expect.anything(),
      ),
    );
    expect(result.current).toEqual(initial);
  });
});
