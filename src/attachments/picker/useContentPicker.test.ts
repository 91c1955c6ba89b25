import { act, waitFor } from '@testing-library/react-native';
import { renderForUser } from '@/api/renderForUser';
import { keyValueStore } from '@/platform/keyValueStore';
import { aUser } from '@/records/fixtures';
import type { ContentPickerContainerProps } from './contentPicker';
import { useContentPicker } from './useContentPicker';

const mockClipboard = { text: '' };
jest.mock('@/platform/clipboard', () => ({
  hasClipboardImage: async () => false,
  hasClipboardText: async () => mockClipboard.text !== '',
  readClipboard: async () => mockClipboard.text,
  readClipboardAddress: async () => mockClipboard.text,
  onClipboardChange: () => () => {},
}));

const historyKey = '@corkel/main-app/persistedContentPickerSearchInfo';
const storedProvider = (id: string) =>
  keyValueStore.setItem(
    historyKey,
    JSON.stringify({ version: 3, recentQueries: [], recentSearchProviderId: id }),
  );

const pageOf = (names: string[], next: string | null) => ({
  data: {
    images: names.map((name) => {
      const url = `https://pictures.test/${name}.jpg`;
      return { title: name, url, source_url: url };
    }),
  },
  links: { self: 'https://media.corkel.test/', prev: null, next },
  meta: { count: names.length, query: '', total: 3 },
});

const images = '/tavermund/search/images';
const secondPage = `https://media.corkel.test${images}?q=cats&page=2`;

function openPicker(props: Partial<ContentPickerContainerProps> = {}, answers = {}) {
  const heard: unknown[] = [];
  const picker = renderForUser(
    () =>
      useContentPicker({
        visible: true,
        onRequestClose: () => {},
        onPressContentItem: (id) => heard.push(id),
        onRequestUploadFile: (file) => heard.push(file.name),
        onSelectUrl: (url) => heard.push(url.href),
        ...props,
      }),
    answers,
    aUser(),
  );
  const press = (id: Parameters<typeof picker.result.current.onPressItem>[0]) =>
    act(async () => picker.result.current.onPressItem(id));
  return { ...picker, heard, press, now: () => picker.result.current };
}

beforeEach(async () => {
  mockClipboard.text = '';
  await keyValueStore.removeItem(historyKey);
});

it('searches page by page, and shows only once what comes on two pages', async () => {
  const { now, press, sent, heard } = openPicker(
    {},
    {
      [`GET ${images}?q=cats`]: pageOf(['a', 'b'], secondPage),
      [`GET ${images}?q=cats&page=2`]: pageOf(['b', 'c'], null),
    },
  );
  await press('imageSearch');
  expect(now().displayMode).toEqual({ type: 'searchSuggestions' });
  act(() => now().onUpdateSearchQuery('cats'));
  await waitFor(() => expect(now().searchResultItems).toHaveLength(2));
  // More can be asked for, so the end is not there yet.
  expect(now().displayMode).toEqual({ type: 'searchResults', isLoading: true });

  await act(async () => now().onSearchResultEndReached?.());
  await waitFor(() => expect(now().searchResultItems).toHaveLength(3));
  expect(now().displayMode).toEqual({ type: 'searchResults', isLoading: false });
  expect(now().onSearchResultEndReached).toBeUndefined();
  expect(sent.filter((line) => line.includes('tavermund'))).toHaveLength(2);

  act(() => now().onPressSearchResultItem(now().searchResultItems![2]!));
  expect(heard).toEqual(['https://pictures.test/c.jpg']);
  expect(now().isSearchModeActive).toBe(false);
});

it('asks again when somebody sends off once more what could not be found out', async () => {
  jest.spyOn(console, 'warn').mockReturnValue();
  const answers: Record<string, unknown> = { [`GET ${images}`]: { error: 'Broken' } };
  const { now, press } = openPicker({}, answers);
  await press('imageSearch');
  act(() => now().onUpdateSearchQuery('cats'));
  await waitFor(() => expect(now().searchError).toBeTruthy());
  expect(now().displayMode).toEqual({ type: 'searchResults', isLoading: false });

  answers[`GET ${images}`] = pageOf(['a'], null);
  act(() => now().onUpdateSearchQuery('cats'));
  await waitFor(() => expect(now().searchResultItems).toHaveLength(1));
});

it.each([
  ['the first one', null, undefined, 'imageSearch'],
  ['the last one used', 'webSearch', undefined, 'webSearch'],
  ['the first one after drawing', 'cantDraw', undefined, 'imageSearch'],
  ['one that is offered here', 'webSearch', ['gifSearch'], 'gifSearch'],
] as const)('begins a search in %s', async (_, stored, offered, active) => {
  if (stored) await storedProvider(stored);
  const { now } = openPicker({ searchProviderIdsToInclude: offered && [...offered] });
  await act(async () => {}); // the history arrives
  act(() => now().setIsSearchModeActive(true));
  await waitFor(() => expect(now().activeSearchProviderId).toBe(active));
});

it('offers the drawing provider alone, and the others again afterwards', async () => {
  const { now, press, heard } = openPicker();
  const offered = () => now().searchProviders.map(({ id }) => id);
  await press('cantDraw');
  expect(offered()).toEqual(['cantDraw']);
  act(() => now().setIsSearchModeActive(false));
  expect(offered()).toEqual([
    'imageSearch',
    'gifSearch',
    'youtubeSearch',
    'spotifySearch',
    'webSearch',
  ]);
  expect(heard).toEqual([]);
});

it('opens each time anew, also when it was closed in the middle of a search', async () => {
  const props: Partial<ContentPickerContainerProps> = {};
  const { now, press, rerender } = openPicker(props);
  const show = (changed: typeof props) => {
    Object.assign(props, changed);
    rerender({});
  };
  await press('cantDraw');
  act(() => now().onUpdateSearchQuery('a moon'));
  show({ visible: false });
  show({ visible: true, mode: 'search-only' });
  expect(now()).toMatchObject({ searchQuery: '', activeSearchProviderId: 'imageSearch' });
  show({ visible: false });
  show({ visible: true, mode: 'normal' });
  expect(now().displayMode).toEqual({ type: 'picker' });
  await act(async () => {}); // the clipboard was looked at
});

it.each([
  ['an address', 'https://example.org/a', ['https://example.org/a', 'clipboard'], ''],
  ['a word', 'volcano', ['clipboard'], 'volcano'],
  ['nothing', '', ['clipboard'], ''],
])('takes %s from the clipboard', async (_, text, expected, query) => {
  mockClipboard.text = text;
  const { now, press, heard } = openPicker({}, { [`GET ${images}`]: pageOf([], null) });
  await press('clipboard');
  await waitFor(() => expect(heard).toEqual(expected));
  expect(now().searchQuery).toBe(query);
  expect(now().isSearchModeActive).toBe(query !== '');
});
