/*
 * Checks when the hooks for boards send and cancel their requests. One test moves fake time
 * forward and counts the requests while the share screen gains and loses the focus. The other puts
 * three different searches through the same typing and looks at the abort signals they passed to
 * fetch.
 */
import { act } from '@testing-library/react-native';
import { useSearchWalls } from '@/api/boards/useSearchWalls';
import { renderHookForUser } from '@/api/renderHookForUser.testing';
import { isShareScreenFocused } from '@/platform/shareExtension';
import { aUser } from '@/records/records.testing';
import { useMentionSuggestions } from '@/surface/responses/useMentionSuggestions';
import { useRecents, useWallSearch } from './boards';

jest.mock('@/platform/shareExtension', () => ({ isShareScreenFocused: jest.fn() }));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('refreshes the recent boards ten seconds after each response, but not while the main app covers the share screen', async () => {
  const page = { endCursor: null, hasNextPage: false };
  const reply = { data: [], meta: { page } };
  const replies = {
    // A getter, so that each read creates a new promise that takes 17 seconds. A single shared
    // promise would answer every later request at once.
    get 'GET /api/6/walls'() {
      return new Promise((resolve) => setTimeout(resolve, 17_000, reply));
    },
  };
  const { sent } = renderHookForUser(() => useRecents(aUser()), replies);
  const counts: number[] = [];
  for (const isFocused of [true, false, true]) {
    jest.mocked(isShareScreenFocused).mockReturnValue(isFocused);
    // The first request has gone out by the end of this second, and clearing `sent` below keeps it
    // out of the count.
    await act(() => jest.advanceTimersByTimeAsync(1000));
    sent.length = 0;
    await act(() => jest.advanceTimersByTimeAsync(60_000));
    counts.push(sent.length);
  }
  // A round trip takes 17 + 10 = 27 seconds. The first request ends at 17, so the next ones start
  // at 27 and 54, both within the first window from 1 to 61 seconds. In the last window, from 123
  // to 183, they start at 131 and 158.
  expect(counts).toEqual([2, 0, 2]);
});

it.each([
  ['the dashboard', (query: string) => useSearchWalls({ query })],
  ['the share screen', (query: string) => useWallSearch(aUser(), query)],
  ['the mention suggestions', (query: string) => useMentionSuggestions({ wallId: 1, query })],
])('cancels an outdated search in %s when the user types on', (_, useSearch) => {
  let text = '';
  const { rerender } = renderHookForUser(() => useSearch(text), {});
  // This fetch never settles, so a search can't end by itself before the next letter arrives.
  globalThis.fetch = jest.fn(() => new Promise<Response>(() => {}));
  // The loop assigns the outer `text`, which the hook reads again on each render.
  for (text of ['v', 'vol']) rerender({});
  const requests = jest.mocked(fetch).mock.calls.map(([, options]) => options);
  expect(requests.map((request) => request?.signal?.aborted)).toEqual([true, false]);
});
