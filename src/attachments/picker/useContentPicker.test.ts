import { focusManager, onlineManager } from '@tanstack/react-query';
import { act, waitFor } from '@testing-library/react-native';
import { renderHookForUser } from '@/api/renderHookForUser.testing';
import { keyValueStore } from '@/platform/keyValueStore';
import { aUser } from '@/records/records.testing';
import { createExternalStore } from '@/ui/createExternalStore';
import type { ContentPickerContainerProps } from './contentPicker';
import { useContentPicker } from './useContentPicker';

const mockClipboard = { text: '' };
jest.mock('@/platform/clipboard', () => ({
  hasClipboardImage: async () => false,
  hasClipboardText: async () => mockClipboard.text !== '',
  readClipboard: async () => mockClipboard.text,
  readClipboardUrl: async () => mockClipboard.text,
  onClipboardChange: () => () => {},
}));

const historyKey = '@corkel/main-app/persistedContentPickerSearchInfo';
const storeProvider = (id: string) =>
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

function openPicker(
  props: Partial<ContentPickerContainerProps> = {},
  responses = {},
  useVisible = () => true,
) {
  const calls: unknown[] = [];
  const picker = renderHookForUser(
    () =>
      useContentPicker({
        visible: useVisible(),
        onRequestClose: () => {},
        onPressContentItem: (id) => calls.push(id),
        onRequestUploadFile: (file) => calls.push(file.name),
        onSelectUrl: (url) => calls.push(url.href),
        ...props,
      }),
    responses,
    aUser(),
  );
  const press = (id: Parameters<typeof picker.result.current.onPressItem>[0]) =>
    act(async () => picker.result.current.onPressItem(id));
  return { ...picker, calls, press, now: () => picker.result.current };
}

beforeEach(async () => {
  mockClipboard.text = '';
  await keyValueStore.removeItem(historyKey);
});

it('searches page by page, and shows a result only once if it is on two pages', async () => {
  const { now, press, sent, calls } = openPicker(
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
  // `isLoading` stays true because there is another page.
  expect(now().displayMode).toEqual({ type: 'searchResults', isLoading: true });

  await act(async () => now().onSearchResultEndReached?.());
  await waitFor(() => expect(now().searchResultItems).toHaveLength(3));
  expect(now().displayMode).toEqual({ type: 'searchResults', isLoading: false });
  expect(now().onSearchResultEndReached).toBeUndefined();
  expect(sent.filter((line) => line.includes('tavermund'))).toHaveLength(2);

  act(() => now().onPressSearchResultItem(now().searchResultItems![2]!));
  expect(calls).toEqual(['https://pictures.test/c.jpg']);
  expect(now().isSearchModeActive).toBe(false);
});

type Picker = ReturnType<typeof useContentPicker>;
const retries: [event: string, retry: (picker: Picker) => void][] = [
  ['the user submits it again', (picker) => picker.onUpdateSearchQuery('cats')],
  [
    'the user returns to the app',
    () => [false, true].forEach((isFocused) => focusManager.setFocused(isFocused)),
  ],
  [
    'the user is back online',
    () => [false, true].forEach((isOnline) => onlineManager.setOnline(isOnline)),
  ],
];
it.each(retries)('retries a failed search when %s', async (_, retry) => {
  jest.spyOn(console, 'warn').mockReturnValue();
  const responses: Record<string, unknown> = { [`GET ${images}`]: { error: 'Broken' } };
  const { now, press } = openPicker({}, responses);
  await press('imageSearch');
  act(() => now().onUpdateSearchQuery('cats'));
  await waitFor(() => expect(now().searchError).toBeTruthy());
  expect(now().displayMode).toEqual({ type: 'searchResults', isLoading: false });

  responses[`GET ${images}`] = pageOf(['a'], null);
  act(() => retry(now()));
  await waitFor(() => expect(now().searchResultItems).toHaveLength(1));
});

it.each([
  ['the first provider', null, undefined, 'imageSearch'],
  ['the last provider used', 'webSearch', undefined, 'webSearch'],
  [
    'the first provider if the AI image provider was used last',
    'cantDraw',
    undefined,
    'imageSearch',
  ],
  [
    'an allowed provider if the last one used is not allowed',
    'webSearch',
    ['gifSearch'],
    'gifSearch',
  ],
] as const)('starts a search with %s', async (_, stored, offered, active) => {
  if (stored) await storeProvider(stored);
  const { now } = openPicker({ searchProviderIdsToInclude: offered && [...offered] });
  await act(async () => {}); // wait until the history has loaded
  act(() => now().setIsSearchModeActive(true));
  await waitFor(() => expect(now().activeSearchProviderId).toBe(active));
});

it('shows only the AI image provider while it is active, and the others afterwards', async () => {
  const { now, press, calls } = openPicker();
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
  expect(calls).toEqual([]);
});

it('generates new AI pictures when the user searches again, but not when they return to the app or are back online', async () => {
  const pictures = [{ url: 'https://pictures.test/moon.jpg' }];
  const { now, press, sent } = openPicker({}, { 'GET /api/aiart': { data: { images: pictures } } });
  await press('cantDraw');
  act(() => now().onUpdateSearchQuery('a moon'));
  await waitFor(() => expect(now().searchResultItems).toEqual(pictures));
  await act(async () => {
    focusManager.setFocused(false);
    focusManager.setFocused(true);
    onlineManager.setOnline(false);
    onlineManager.setOnline(true);
  });
  const requests = () => sent.filter((line) => line.includes('aiart'));
  expect(requests()).toHaveLength(1);
  act(() => now().onUpdateSearchQuery(''));
  await act(async () => now().onUpdateSearchQuery('a moon'));
  expect(requests()).toHaveLength(2);
});

it('resets each time it opens, even if it was closed during a search', async () => {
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
  await act(async () => {}); // wait until the clipboard has been checked
});

it('starts searching each time it reopens, even if the closed sheet has stopped the search twice', async () => {
  // React renders a change of an external store before other updates. The composer's store is one as well.
  const isOpen = createExternalStore(true);
  const { now, rerender } = openPicker({ mode: 'search-only' }, {}, isOpen.useValue);
  act(() => now().setIsSearchModeActive(false));
  act(() => isOpen.set(false));
  act(() => now().setIsSearchModeActive(false));
  await act(async () => isOpen.set(true));
  rerender({});
  expect(now().activeSearchProviderId).toBe('imageSearch');
});

it.each([
  ['a URL', 'https://example.org/a', ['https://example.org/a', 'clipboard'], ''],
  ['a word', 'volcano', ['clipboard'], 'volcano'],
  ['nothing', '', ['clipboard'], ''],
])('attaches a copied URL, or searches for copied text: %s', async (_, text, expected, query) => {
  mockClipboard.text = text;
  const { now, press, calls } = openPicker({}, { [`GET ${images}`]: pageOf([], null) });
  await press('clipboard');
  await waitFor(() => expect(calls).toEqual(expected));
  expect(now().searchQuery).toBe(query);
  expect(now().isSearchModeActive).toBe(query !== '');
});
