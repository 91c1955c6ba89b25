/*
 * Tests the search store, its presenter hook and the filter helpers without a web page. A mock
 * records the messages that the store sends, and reports in the other direction are built by
 * parsing plain data with the real `PostFilterState` schema. Fake timers make the 300 ms typing
 * pause exact, so they have to be installed before a hook is rendered.
 */
import { act, renderHook } from '@testing-library/react-native';
import { createElement, type PropsWithChildren } from 'react';
import { SurfaceContext } from '@/surface/state/SurfaceContext';
import { getAuthors, findRemovedAuthors, PostFilterState } from './postFilters';
import { useSearchPostFilterSection } from './useSearchPostFilterSection';
import {
  createPostSearchStore,
  useSearchPostsModalPresenter,
} from './useSearchPostsModalPresenter';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * `search` is a function because each render replaces `result.current`; a value read once would go
 * stale. `type` and `wait` use `act` so that effects have run before the next assertion.
 */
function openSearch() {
  const sendToPage = jest.fn();
  const store = createPostSearchStore(sendToPage);
  const { result } = renderHook(() => useSearchPostsModalPresenter(store));
  return {
    search: () => result.current,
    type: (query: string) => act(() => result.current.onChangeQuery(query)),
    wait: (time: number) => act(() => jest.advanceTimersByTime(time)),
    /** Returns the messages sent to the page since the last call. */
    sentMessages: () => sendToPage.mock.calls.splice(0),
  };
}
const term = (searchTerm: string) => ['update_search_term', { searchTerm }];

it('searches when the user pauses typing, and immediately on submit', () => {
  const { search, type, wait, sentMessages } = openSearch();
  // The presenter's effect also runs on mount, so an empty term is sent before anything is typed.
  expect(sentMessages()).toEqual([term('')]);

  // The second change comes at 200 ms and restarts the pause, so nothing is sent up to 499 ms. The
  // term goes out at 500 ms, without its trailing space.
  type('ca');
  wait(200);
  type('cat ');
  wait(299);
  expect(sentMessages()).toEqual([]);
  wait(1);
  expect(sentMessages()).toEqual([term('cat')]);

  // The text is back at 'cat ' before the pause ends, so the settled query never changes and the
  // effect doesn't run again.
  type('dog');
  type('cat ');
  wait(300);
  expect(sentMessages()).toEqual([]);

  // Committing doesn't compare with the last term: 'cat' is sent again, and without advancing the
  // timers.
  act(() => search().showSearchPostsModal());
  act(() => search().onCommitQuery());
  expect(sentMessages()).toEqual([term('cat')]);
  expect(search().visible).toBe(false);
});

it('treats spaces as an active search, although they match all posts', () => {
  const { search, type, wait, sentMessages } = openSearch();
  sentMessages();
  // The settled query changes from '' to three spaces, which triggers a message, but trimming
  // makes its term empty. `isSearchActive` looks at the untrimmed text.
  type('   ');
  wait(300);
  expect(sentMessages()).toEqual([term('')]);
  expect(search().isSearchActive).toBe(true);
});

const author = (key: number, isSelected: boolean) => ({ key, text: `Author ${key}`, isSelected });
const report = (...data: unknown[]) =>
  PostFilterState.parse([{ group: 'post_author', text: 'Author', data }]);

it('updates the filters only when the page reports them, and resets them all with one message', () => {
  const { search, type, sentMessages } = openSearch();
  act(() => search().handlePostFilterChange(report(author(7, true))));
  type('cat');
  sentMessages();

  act(() => search().onPressFilterOption({ group: 'post_author', key: 7, value: false }));
  act(() => search().resetSearch());
  // The store passes `{ group: undefined }` for a full reset, and the round trip through JSON
  // removes that property.
  expect(JSON.parse(JSON.stringify(sentMessages()))).toEqual([
    ['update_post_filter', { group: 'post_author', key: 7, value: false }],
    ['reset_post_filters', {}],
  ]);
  // The text is cleared at once, but author 7 stays selected because no new report has come in.
  expect([search().query, search().isFiltersActive]).toEqual(['', true]);
});

it.each([true, false])(
  'offers the authors as filters only if the board shows them (show_author: %s)',
  (show_author) => {
    // Contains just the part of the board state that the section hook reads, hence the cast.
    const board = { state: { wall: { show_author } } } as never;
    const search = { postFilterState: report(author(7, false)), onPressFilterOption() {} };
    const { result } = renderHook(() => useSearchPostFilterSection(search), {
      wrapper: ({ children }: PropsWithChildren) =>
        createElement(SurfaceContext, { value: board }, children),
    });
    expect(result.current).toHaveLength(show_author ? 1 : 0);
  },
);

it('drops only the filter options that are invalid', () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  // The second option fails on `key` and `text`, so it is dropped with one warning. The third has
  // only a bad `avatar`, which the schema replaces with undefined, so author 8 stays.
  const [known] = report(author(7, true), { key: {}, text: 4 }, { ...author(8, false), avatar: 5 });
  expect(known!.data.map(({ key }) => key)).toEqual([7, 8]);
  expect(warn).toHaveBeenCalledTimes(1);
});

it.each([
  [
    'selected authors who are no longer on the board',
    [author(1, true), author(2, true)],
    [author(3, false)],
    [1, 2],
  ],
  ['no authors who were not selected', [author(1, false)], [author(3, false)], []],
  ['no authors who were deselected', [author(1, true)], [author(1, false)], []],
  ['no authors when there were none before', [], [author(1, false)], []],
])('reports %s', (_, before, now, lost) => {
  const authors = findRemovedAuthors(getAuthors(report(...before)), getAuthors(report(...now)));
  expect(authors.map(({ key }) => key)).toEqual(lost);
});
