import { act, waitFor } from '@testing-library/react-native';
import { DashboardQueryKey } from '@/core/DashboardQueryKey';
import { keyValueStore } from '@/platform/keyValueStore';
import { renderForUser } from '../renderForUser';
import { nothingChosen, STORAGE_KEY_DASHBOARD_NAVIGATION_STATE } from './dashboardNavigationState';
import { useDashboardNavigationState } from './useDashboardNavigationState';

const store = (text: string) => keyValueStore.setItem(STORAGE_KEY_DASHBOARD_NAVIGATION_STATE, text);
const stored = async () =>
  JSON.parse((await keyValueStore.getItem(STORAGE_KEY_DASHBOARD_NAVIGATION_STATE)) ?? '{}');

const folder = { name: 'All', id: { type: 'default', value: 'all' } } as const;
const inLibrary = { activeNamespace: 'library:7', activeGlobalFolder: null, activeFolder: folder };

async function openDashboard() {
  const { result, queryClient } = renderForUser(useDashboardNavigationState, {});
  expect(result.current.isNavigationStateRead).toBe(false);
  await waitFor(() => expect(result.current.isNavigationStateRead).toBe(true));
  /** What a screen is given that opens now. */
  const atHand = () => queryClient.getQueryData([DashboardQueryKey.getDashboardNavigationState]);
  return { result, atHand };
}

it('opens where it was left, and tells of a change when the next screen can see it', async () => {
  await store(JSON.stringify(inLibrary));
  const { result, atHand } = await openDashboard();
  expect(result.current).toMatchObject(inLibrary);

  const seen = await new Promise((resolve) =>
    result.current.setDashboardNavigationState(
      { activeFolder: null },
      { onSuccess: () => resolve(atHand()) },
    ),
  );
  const left = { ...inLibrary, activeFolder: null };
  expect(seen).toEqual(left);
  expect(await stored()).toEqual(left);
  await waitFor(() => expect(result.current).toMatchObject(left));
});

it('loses none of two changes made at once', async () => {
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
  ['no JSON', 'library', nothingChosen],
  [
    'a folder of a kind that is gone',
    { ...inLibrary, activeFolder: { name: 'x', id: 7 } },
    { ...inLibrary, activeFolder: null },
  ],
])('begins anew only with what it cannot read: %s', async (_, state, expected) => {
  await store(typeof state === 'string' ? state : JSON.stringify(state));
  expect((await openDashboard()).result.current).toMatchObject(expected);
});

it('says when a change could not be kept', async () => {
  await store('{}');
  const { result } = await openDashboard();
  const full = new Error('The disk is full');
  jest.spyOn(keyValueStore, 'setItem').mockRejectedValueOnce(full);
  const callbacks = { onSuccess: jest.fn(), onError: jest.fn() };
  result.current.setDashboardNavigationState({ activeNamespace: 'user:7' }, callbacks);

  await waitFor(() => expect(callbacks.onError).toHaveBeenCalledWith(full));
  expect(callbacks.onSuccess).not.toHaveBeenCalled();
  expect(result.current.activeNamespace).toBeNull();
});
