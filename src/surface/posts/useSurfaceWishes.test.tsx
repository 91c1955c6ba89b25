import { waitFor } from '@testing-library/react-native';
import { renderForUser } from '@/api/renderForUser';
import { useSurfaceWishes } from './useSurfaceWishes';

it('lets missing posts be asked for again whenever that has failed, and not while it is done', async () => {
  const failures: (() => void)[] = [];
  const options = { fetchUserProfiles: async () => {}, useWallRealtimeMessageListener() {} };
  const { result } = renderForUser(() => useSurfaceWishes(7, options), {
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
