import { act, renderHook } from '@testing-library/react-native';
import { authorsIn, lostAuthors, PostFilterState } from './postFilters';
import { createPostSearch, useSearchPostsModalPresenter } from './useSearchPostsModalPresenter';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

function openSearch() {
  const tellPage = jest.fn();
  const store = createPostSearch(tellPage);
  const { result } = renderHook(() => useSearchPostsModalPresenter(store));
  return {
    search: () => result.current,
    type: (query: string) => act(() => result.current.onChangeQuery(query)),
    wait: (time: number) => act(() => jest.advanceTimersByTime(time)),
    /** What the page was told since the last time. */
    told: () => tellPage.mock.calls.splice(0),
  };
}
const term = (searchTerm: string) => ['update_search_term', { searchTerm }];

it('searches when nobody has typed for a moment, and at once when asked to', () => {
  const { search, type, wait, told } = openSearch();
  expect(told()).toEqual([term('')]);

  type('ca');
  wait(200);
  type('cat ');
  wait(299);
  expect(told()).toEqual([]);
  wait(1);
  expect(told()).toEqual([term('cat')]);

  type('dog');
  type('cat ');
  wait(300);
  expect(told()).toEqual([]);

  act(() => search().showSearchPostsModal());
  act(() => search().onCommitQuery());
  expect(told()).toEqual([term('cat')]);
  expect(search().visible).toBe(false);
});

it('counts blanks as a search, although they find everything', () => {
  const { search, type, wait, told } = openSearch();
  told();
  type('   ');
  wait(300);
  expect(told()).toEqual([term('')]);
  expect(search().isSearchActive).toBe(true);
});

const author = (key: number, isSelected: boolean) => ({ key, text: `Author ${key}`, isSelected });
const report = (...data: unknown[]) =>
  PostFilterState.parse([{ group: 'post_author', text: 'Author', data }]);

it('changes filters only when the page tells of them, and resets all at once', () => {
  const { search, type, told } = openSearch();
  act(() => search().handlePostFilterChange(report(author(7, true))));
  type('cat');
  told();

  act(() => search().onPressFilterOption({ group: 'post_author', key: 7, value: false }));
  act(() => search().resetSearch());
  expect(JSON.parse(JSON.stringify(told()))).toEqual([
    ['update_post_filter', { group: 'post_author', key: 7, value: false }],
    ['reset_post_filters', {}],
  ]);
  expect([search().query, search().isFiltersActive]).toEqual(['', true]);
});

it('loses one option that cannot be read, and no other', () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  const [known] = report(author(7, true), { key: {}, text: 4 }, { ...author(8, false), avatar: 5 });
  expect(known!.data.map(({ key }) => key)).toEqual([7, 8]);
  expect(warn).toHaveBeenCalledTimes(1);
});

it.each([
  ['chosen authors who have gone', [author(1, true), author(2, true)], [author(3, false)], [1, 2]],
  ['nobody who was not chosen', [author(1, false)], [author(3, false)], []],
  ['nobody who is only chosen no more', [author(1, true)], [author(1, false)], []],
  ['nobody at the first report', [], [author(1, false)], []],
])('tells of %s', (_, before, now, lost) => {
  const authors = lostAuthors(authorsIn(report(...before)), authorsIn(report(...now)));
  expect(authors.map(({ key }) => key)).toEqual(lost);
});
