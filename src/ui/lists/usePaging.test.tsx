import { act, renderHook } from '@testing-library/react-native';
import { usePaging } from './usePaging';

/** A list with a simulated service, whose replies the test triggers. */
function openList(rowCount: number) {
  const fetchMore = jest.fn();
  let list = { rowCount, hasMore: true, isFetching: false, hasFailed: false, fetchMore };
  const { result, rerender } = renderHook(usePaging, { initialProps: list });
  const update = (change: Partial<typeof list>) => rerender((list = { ...list, ...change }));
  return {
    paging: () => result.current,
    reachEnd: () => act(() => result.current.onEndReached()),
    /** Whether another page has been requested since the last call. */
    hasRequestedPage() {
      const { length } = fetchMore.mock.calls;
      fetchMore.mockClear();
      if (length > 0) update({ isFetching: true });
      return length > 0;
    },
    reply: (newRows: number) =>
      update({ isFetching: false, hasFailed: false, rowCount: list.rowCount + newRows }),
    fail: () => update({ isFetching: false, hasFailed: true }),
    end: () => update({ isFetching: false, hasMore: false }),
  };
}

it('loads pages until the list can be scrolled, even if some pages are empty', () => {
  const { hasRequestedPage, reply } = openList(2);
  for (const newRows of [2, 0, 0, 3]) {
    expect(hasRequestedPage()).toBe(true);
    expect(hasRequestedPage()).toBe(false);
    reply(newRows);
  }
  expect(hasRequestedPage()).toBe(true);
  reply(20);
  expect(hasRequestedPage()).toBe(false);
});

it('after the user reaches the end, loads pages until new rows arrive', () => {
  const { paging, hasRequestedPage, reply, reachEnd, end } = openList(40);
  expect(hasRequestedPage()).toBe(false);
  reachEnd();
  expect(hasRequestedPage()).toBe(true);
  reply(0);
  expect(hasRequestedPage()).toBe(true);
  expect(paging().isLoadingMore).toBe(true);
  reply(20);
  expect(hasRequestedPage()).toBe(false);
  expect(paging().isLoadingMore).toBe(false);

  reachEnd();
  end();
  expect(paging().isLoadingMore).toBe(false);
});

it('retries after a failure only when the user scrolls, once per scroll gesture', () => {
  jest.useFakeTimers();
  const { paging, hasRequestedPage, reply, fail, reachEnd } = openList(2);
  const scroll = () => {
    jest.advanceTimersByTime(1000);
    for (let step = 0; step < 30; step += 1) {
      jest.advanceTimersByTime(16);
      paging().onScroll();
    }
  };
  expect(hasRequestedPage()).toBe(true);
  // The error message at the end changes the length of the list, which then reports its end again.
  fail();
  reachEnd();
  expect(hasRequestedPage()).toBe(false);
  expect(paging().canRetry).toBe(true);

  scroll();
  expect(hasRequestedPage()).toBe(true);
  expect(paging()).toMatchObject({ canRetry: false, isLoadingMore: true });
  paging().onScroll();
  fail();
  paging().onScroll();
  expect(hasRequestedPage()).toBe(false);

  scroll();
  expect(hasRequestedPage()).toBe(true);
  reply(1);
  expect(hasRequestedPage()).toBe(true);
});
