import { act, waitFor } from '@testing-library/react-native';
import { DashboardQueryKey } from '@/core/DashboardQueryKey';
import { keyValueStore } from '@/platform/keyValueStore';
import { renderHookForUser } from '../renderHookForUser.testing';
import {
  emptyDashboardNavigationState,
  STORAGE_KEY_DASHBOARD_NAVIGATION_STATE,
} from './dashboardNavigationState';
import { useDashboardNavigationState } from './useDashboardNavigationState';

const store = (text: string) => keyValueStore.setItem(STORAGE_KEY_DASHBOARD_NAVIGATION_STATE, text);
const stored = async () =>
  JSON.parse((await keyValueStore.getItem(STORAGE_KEY_DASHBOARD_NAVIGATION_STATE)) ?? '{}');

const folder = { name: 'All', id: { type: 'default', value: 'all' } } as const;
const inLibrary = { activeNamespace: 'library:7', activeGlobalFolder: null, activeFolder: folder };

async function openDashboard() {
  const { result, queryClient } = renderHookForUser(useDashboardNavigationState, {});
  expect(result.current.isNavigationStateRead).toBe(false);
  await waitFor(() => expect(result.current.isNavigationStateRead).toBe(true));
  /** The state that a newly opened screen receives. */
  const getCachedState = () =>
    queryClient.getQueryData([DashboardQueryKey.getDashboardNavigationState]);
  return { result, getCachedState };
}

it('restores the last folder, and calls onSuccess only after a new one is in the cache', async () => {
  await store(JSON.stringify(inLibrary));
  const { result, getCachedState } = await openDashboard();
  expect(result.current).toMatchObject(inLibrary);

  const cached = await new Promise((resolve) =>
    result.current.setDashboardNavigationState(
      { activeFolder: null },
      { onSuccess: () => resolve(getCachedState()) },
    ),
  );
  const changed = { ...inLibrary, activeFolder: null };
  expect(cached).toEqual(changed);
  expect(await stored()).toEqual(changed);
  await waitFor(() => expect(result.current).toMatchObject(changed));
});

it('keeps both of two simultaneous changes', async () => {
  await store('{}');
  const { result } = await openDashboard();
  act(() => {
    result.current.setDashboardNavigationState({ activeNamespace: 'user:7' });
    result.current.setDashboardNavigationState({ activeGlobalFolder: 'gallery' });
  });
  const both = { activeNamespace: 'user:7', activeGlobalFolder: 'gallery' };
  await waitFor(() => expect(result.current).toMatchObject(both));
  expect(await stored()).toMatchObject(both);
});

it.each([
  ['invalid JSON', 'library', emptyDashboardNavigationState],
  [
    'a folder of an unsupported kind',
    { ...inLibrary, activeFolder: { name: 'x', id: 7 } },
    { ...inLibrary, activeFolder: null },
  ],
])('resets only the stored values that it cannot read: %s', async (_, state, expected) => {
  await store(typeof state === 'string' ? state : JSON.stringify(state));
  expect((await openDashboard()).result.current).toMatchObject(expected);
});

it('calls onError when a change could not be saved', async () => {
  await store('{}');
  const { result } = await openDashboard();
  const diskError = new Error('The disk is full');
  jest.spyOn(keyValueStore, 'setItem').mockRejectedValueOnce(diskError);
  const callbacks = { onSuccess: jest.fn(), onError: jest.fn() };
  result.current.setDashboardNavigationState({ activeNamespace: 'user:7' }, callbacks);

  await waitFor(() => expect(callbacks.onError).toHaveBeenCalledWith(diskError));
  expect(callbacks.onSuccess).not.toHaveBeenCalled();
  expect(result.current.activeNamespace).toBeNull();
});
