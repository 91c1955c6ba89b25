/*
 * Renders the hook with a search and a folder at once, and checks that a refresh repeats both
 * requests.
 */
import { act, waitFor } from '@testing-library/react-native';
import { renderHookForUser } from '@/api/renderHookForUser.testing';
import { useListedWalls } from './useListedWalls';

// The real hook reads the dashboard context, which this test doesn't set up.
jest.mock('./useSortingOrder', () => ({ useSortingOrder: () => ({ sortingOrder: 'title' }) }));

it('refetches the recent boards together with the search results', async () => {
  const recents = { folderId: { type: 'global', value: 'combined_recents' } } as const;
  const { result, sent } = renderHookForUser(() => useListedWalls('volcano', recents), {
    'GET /api/7/walls': { data: [], meta: { page: { nextPage: null, hasNextPage: false } } },
    'GET /api/1/search/corkels.json': { hits: [] },
  });
  await waitFor(() => expect(result.current.pages.isFetching).toBe(false));
  // Sort a copy, since sorting `sent` itself would disturb the order that `slice(2)` relies on.
  const requests = [...sent].sort();
  expect(requests).toHaveLength(2);
  act(() => result.current.refresh());
  await waitFor(() => expect(sent.slice(2).sort()).toEqual(requests));
});
