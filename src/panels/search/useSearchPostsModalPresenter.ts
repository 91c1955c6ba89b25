import { useEffect } from 'react';
import { createStore, type StoreApi, useStore } from 'zustand';
import { useDebounce } from '@/core/useDebounce';
import type { PostFilterState } from './postFilters';

type FilterChoice = { group: string; key: string | number; value: boolean };

type PostSearch = {
  visible: boolean;
  /** The typed text, including leading and trailing spaces. */
  query: string;
  /** The number of posts that match. Undefined until the board's web page reports it. */
  postCount?: number;
  postFilterState: PostFilterState;
  showSearchPostsModal: () => void;
  onChangeQuery: (query: string) => void;
  /** Searches immediately instead of waiting for a pause in typing, and closes the search field. */
  onCommitQuery: () => void;
  onPressFilter: () => void;
  onPressFilterOption: (choice: FilterChoice) => void;
  /** Resets the filters of one group, or all filters if no group is given. */
  onResetFilter: (group?: string) => void;
  resetSearch: () => void;
  sendQuery: () => void;
  /** Restores the search after the board's web page has reloaded. */
  resendSearch: () => void;
  handlePostCountChange: (postCount: number) => void;
  handlePostFilterChange: (postFilterState: PostFilterState) => void;
};

export type PostSearchStore = StoreApi<PostSearch>;

/**
 * Creates the search state of one open board. The board's web page does the searching, so filters and counts change
 * only when the page reports them. This is a store rather than React state so that typing re-renders only the
 * components that show the text.
 */
export const createPostSearchStore = (
  sendToPage: (messageType: string, payload?: object) => void,
) =>
  createStore<PostSearch>((set, get) => ({
    visible: false,
    query: '',
    postFilterState: [],
    showSearchPostsModal: () => set({ visible: true }),
    onChangeQuery: (query) => set({ query }),
    onCommitQuery() {
      get().sendQuery();
      set({ visible: false });
    },
    onPressFilter: () => sendToPage('show_post_filters'),
    onPressFilterOption: (choice) => sendToPage('update_post_filter', choice),
    onResetFilter: (group) => sendToPage('reset_post_filters', { group }),
    resetSearch() {
      set({ query: '' });
      get().onResetFilter();
    },
    sendQuery: () => sendToPage('update_search_term', { searchTerm: get().query.trim() }),
    resendSearch() {
      sendToPage('show_post_filters');
      if (get().query.trim()) get().sendQuery();
    },
    handlePostCountChange: (postCount) => set({ postCount }),
    handlePostFilterChange: (postFilterState) => set({ postFilterState }),
  }));

export const isFiltersActive = ({ postFilterState }: PostSearch) =>
  postFilterState.some(({ data }) => data.some(({ isSelected }) => isSelected));

export const isSearchActive = (search: PostSearch) =>
  search.query !== '' || isFiltersActive(search);

export const isNothingFound = (search: PostSearch) =>
  search.postCount === 0 && isSearchActive(search);

/** Sends the typed text to the board's web page once the user pauses typing. */
export function useSearchPostsModalPresenter(search: PostSearchStore) {
  const state = useStore(search);
  const { sendQuery } = state;
  const settledQuery = useDebounce(state.query, 300);
  useEffect(() => sendQuery(), [settledQuery, sendQuery]);

  return {
    ...state,
    isFiltersActive: isFiltersActive(state),
    isSearchActive: isSearchActive(state),
  };
}
export type PostSearchPresenter = ReturnType<typeof useSearchPostsModalPresenter>;
