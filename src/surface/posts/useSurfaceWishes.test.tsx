import { waitFor } from '@testing-library/react-native';
import { renderHookForUser } from '@/api/renderHookForUser.testing';
import { useSurfaceWishes } from './useSurfaceWishes';

it('offers to fetch missing posts again after each failure, but not during a request', async () => {
  const failures: (() => void)[] = [];
  const options = { fetchUserProfiles: async () => {}, useWallRealtimeMessageListener() {} };
  const { result } = renderHookForUser(() => useSurfaceWishes(7, options), {
    'GET /api/7/wishes?wallId=7': { data: [], meta: { next: '20' } },
    get 'GET /api/7/wishes?wallId=7&pageStart=20'() {
      return new Promise((_, reject) => failures.push(() => reject(new Error('offline'))));
    },
  });
  for (const count of [1, 2]) {
    result.current.fetchMissingWishes?.();
    await waitFor(() => expect(failures).toHaveLength(count));
    await waitFor(() => expect(result.current.fetchMissingWishes).toBeUndefined());
    failures.at(-1)!();
    await waitFor(() => expect(result.current.fetchMissingWishes).toBeDefined());
  }
});
