import { act } from '@testing-library/react-native';
import { renderHookForUser } from '@/api/renderHookForUser.testing';
import { isShareScreenFocused } from '@/platform/shareExtension';
import { aUser } from '@/records/records.testing';
import { useRecents } from './boards';

jest.mock('@/platform/shareExtension', () => ({ isShareScreenFocused: jest.fn() }));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('refreshes the recent boards ten seconds after each response, but not while the main app covers the share screen', async () => {
  const page = { endCursor: null, hasNextPage: false };
  const reply = { data: [], meta: { page } };
  const replies = {
    get 'GET /api/6/walls'() {
      return new Promise((resolve) => setTimeout(resolve, 5000, reply));
    },
  };
  const { sent } = renderHookForUser(() => useRecents(aUser()), replies);
  const counts: number[] = [];
  for (const isFocused of [true, false, true]) {
    jest.mocked(isShareScreenFocused).mockReturnValue(isFocused);
    await act(() => jest.advanceTimersByTimeAsync(1000));
    sent.length = 0;
    await act(() => jest.advanceTimersByTimeAsync(60_000));
    counts.push(sent.length);
  }
  expect(counts).toEqual([4, 0, 4]);
});
