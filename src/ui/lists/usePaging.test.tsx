import { act, renderHook } from '@testing-library/react-native';
import { usePaging } from './usePaging';

/** A list in front of a service that answers when it is told to. */
function openList(rowCount: number) {
  const fetchMore = jest.fn();
  let list = { rowCount, hasMore: true, isFetching: false, hasFailed: false, fetchMore };
  const { result, rerender } = renderHook(usePaging, { initialProps: list });
  const become = (change: Partial<typeof list>) => rerender((list = { ...list, ...change }));
  return {
    paging: () => result.current,
    reachEnd: () => act(() => result.current.onEndReached()),
    /** Whether another page has been asked for since the last time. */
    asks() {
      const { length } = fetchMore.mock.calls;
      fetchMore.mockClear();
      if (length > 0) become({ isFetching: true });
      return length > 0;
    },
    answer: (newRows: number) =>
      become({ isFetching: false, hasFailed: false, rowCount: list.rowCount + newRows }),
    fail: () => become({ isFetching: false, hasFailed: true }),
    end: () => become({ isFetching: false, hasMore: false }),
  };
}

it('goes on until there is something to scroll, whatever the pages bring', () => {
  const { asks, answer } = openList(2);
  for (const newRows of [2, 0, 0, 3]) {
    expect(asks()).toBe(true);
    expect(asks()).toBe(false);
    answer(newRows);
  }
  expect(asks()).toBe(true);
  answer(20);
  expect(asks()).toBe(false);
});

it('goes on from the end until more has come, also when a refresh took the place of the page', () => {
  const { paging, asks, answer, reachEnd, end } = openList(40);
  expect(asks()).toBe(false);
  reachEnd();
  expect(asks()).toBe(true);
  answer(0);
  expect(asks()).toBe(true);
  expect(paging().isMoreComing).toBe(true);
  answer(20);
  expect(asks()).toBe(false);
  expect(paging().isMoreComing).toBe(false);

  reachEnd();
  end();
  expect(paging().isMoreComing).toBe(false);
});

it('leaves it to the person to ask again after a failure, once with each pull', () => {
  jest.useFakeTimers();
  const { paging, asks, answer, fail, reachEnd } = openList(2);
  const pull = () => {
    jest.advanceTimersByTime(1000);
    for (let step = 0; step < 30; step += 1) {
      jest.advanceTimersByTime(16);
      paging().onScroll();
    }
  };
  expect(asks()).toBe(true);
  // The list's length has changed with the notice at its end.
  fail();
  reachEnd();
  expect(asks()).toBe(false);
  expect(paging().isMoreMissing).toBe(true);

  pull();
  expect(asks()).toBe(true);
  expect(paging()).toMatchObject({ isMoreMissing: false, isMoreComing: true });
  paging().onScroll();
  fail();
  paging().onScroll();
  expect(asks()).toBe(false);

  pull();
  expect(asks()).toBe(true);
  answer(1);
  expect(asks()).toBe(true);
});
