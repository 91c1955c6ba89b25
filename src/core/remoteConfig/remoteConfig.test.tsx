import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { z } from 'zod';
import { keyValueStore } from '@/platform/keyValueStore';
import { fetchAndActivate } from './remoteConfig';
import { RemoteConfigRegistry, remoteConfigRegistry } from './remoteConfigRegistry';
import { useRemoteConfig } from './useRemoteConfig';

const storageKey = '@corkel/main-app:remote-config';

const answer = (values: object) => {
  globalThis.fetch = jest.fn(async () => ({ ok: true, json: async () => values }) as Response);
};
const failToAnswer = () => {
  globalThis.fetch = jest.fn().mockRejectedValue(new TypeError('Network request failed'));
};

beforeEach(() => void jest.spyOn(console, 'warn').mockReturnValue());

it('reads a value as its default is, and falls back to it', async () => {
  const registry = new RemoteConfigRegistry()
    .register({ columns: 2, wide: false, title: 'Boards', columnsOfTablet: 4 })
    .register({ title: 'My boards' });
  answer({ columns: '3', wide: true, columnsOfTablet: 'many' });
  expect(await fetchAndActivate()).toBe(true);

  const read = () => [registry.get('columns'), registry.get('wide'), registry.get('title')];
  expect(read()).toEqual([3, true, 'My boards']);
  expect(registry.get('columnsOfTablet')).toBe(4);
  expect(remoteConfigRegistry.get('post_modal_editor_path_v3')).toMatch(
    /^\/static\/\d{13}\/mobile_app\/editor_v3$/,
  );

  expect(await fetchAndActivate()).toBe(false);
  failToAnswer();
  await expect(fetchAndActivate()).rejects.toThrow('Network request failed');
  expect(read()).toEqual([3, true, 'My boards']);
});

it('starts with what the last run fetched', async () => {
  answer({ columns: 5 });
  await fetchAndActivate();

  const stored = (await keyValueStore.getItem(storageKey))!;
  jest.resetModules();
  const device = await import('@/platform/keyValueStore');
  await device.keyValueStore.setItem(storageKey, stored);
  const nextRun = await import('./remoteConfig');
  failToAnswer();
  await nextRun.fetchAndActivate().catch(() => {});
  expect(nextRun.readRemoteValue('columns', 'number')).toBe(5);
});

describe('a record in a view', () => {
  const shape = z.object({ groups: z.array(z.string()) });
  const initial = { groups: [] };

  function readInView() {
    const client = new QueryClient({ defaultOptions: { queries: { gcTime: Infinity } } });
    const wrapper = ({ children }: { children: ReactNode }) => (
      <QueryClientProvider client={client}>{children}</QueryClientProvider>
    );
    return renderHook(() => useRemoteConfig('test_groups', shape, initial), { wrapper }).result;
  }

  it('shows when it arrives', async () => {
    answer({ test_groups: { groups: ['beta'] } });
    const result = readInView();
    expect(result.current).toBe(initial);
    await waitFor(() => expect(result.current).toEqual({ groups: ['beta'] }));
  });

  it('does not replace the value before it when it cannot be read', async () => {
    answer({ test_groups: '{"groups": "beta"}' });
    const result = readInView();
    await waitFor(() =>
      expect(console.warn).toHaveBeenCalledWith(
        '[useRemoteConfig] Failed to parse remote config value for key "test_groups"',
        expect.anything(),
      ),
    );
    expect(result.current).toEqual(initial);
  });
});
