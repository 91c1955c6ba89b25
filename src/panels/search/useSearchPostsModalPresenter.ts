import { useEffect } from 'react';
import { createStore, type StoreApi, useStore } from 'zustand';
import { useDebounce } from '@/core/useDebounce';
import type { PostFilterState } from './postFilters';

type FilterChoice = { group: string; key: string | number; value: boolean };

type PostSearch = {
  visible: boolean;
  /** As it was typed. */
  query: string;
  /** How many posts the board's page has found. Nothing until it has told. */
  postCount?: number;
  postFilterState: PostFilterState;
  showSearchPostsModal: () => void;
  onChangeQuery: (query: string) => void;
  /** Searches at once, and hides the search. */
  onCommitQuery: () => void;
  onPressFilter: () => void;
  onPressFilterOption: (choice: FilterChoice) => void;
  /** Without a group, no filter stays. */
  onResetFilter: (group?: string) => void;
  resetSearch: () => void;
  sendQuery: () => void;
  /** For a page that has loaded anew, and knows no search. */
  tellAgain: () => void;
  handlePostCountChange: (postCount: number) => void;
  handlePostFilterChange: (postFilterState: PostFilterState) => void;
};

export type PostSearchStore = StoreApi<PostSearch>;

/**
 * The search on one open board. Its page searches: filters and counts change only when that tells of them. Each letter
 * is drawn where it shows, and nowhere else.
 */
export const createPostSearch = (tellPage: (messageType: string, payload?: object) => void) =>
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
    onPressFilter: () => tellPage('show_post_filters'),
    onPressFilterOption: (choice) => tellPage('update_post_filter', choice),
    onResetFilter: (group) => tellPage('reset_post_filters', { group }),
    resetSearch() {
      set({ query: '' });
      get().onResetFilter();
    },
    sendQuery: () => tellPage('update_search_term', { searchTerm: get().query.trim() }),
    tellAgain() {
      tellPage('show_post_filters');
      if (get().query.trim()) get().sendQuery();
    },
    handlePostCountChange: (postCount) => set({ postCount }),
    handlePostFilterChange: (postFilterState) => set({ postFilterState }),
  }));

export const isFiltersActive = ({ postFilterState }: PostSearch) =>
  postFilterState.some(({ data }) => data.some(({ isSelected }) => isSelected));

export const isSearchActive = (search: PostSearch) =>
  search.query !== '' || isFiltersActive(search);

/** Nothing shows, because of what somebody searches for. */
export const isNothingFound = (search: PostSearch) =>
  search.postCount === 0 && isSearchActive(search);

/** Searches as soon as nobody has typed for a moment. */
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
