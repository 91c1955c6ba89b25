import type { ComponentType, ReactNode } from 'react';
import type { IconName } from '@/ui';
import type { ContentPickerSearchProviderId } from '../contentPicker';

/** A search result. All providers return at least the URL to attach. */
export type SearchResultItem = { url: string };

/** A page of search results. Pass it to `search` to fetch the next page. */
export type ContentPickerSearchPage<Result = any> = {
  results: Result[];
  nextPageUrl: string | null;
};

export type ContentPickerSearchProvider<Result = any, Item extends SearchResultItem = any> = {
  id: ContentPickerSearchProviderId;
  icon: IconName;
  title: string;
  /** Shown in the provider's tab instead of `title`. */
  compactTitle?: string;
  /** Shown below the tabs while the provider is active. */
  AccessoryComponent?: ComponentType;
  search: (
    query: string,
    lastPage?: ContentPickerSearchPage<Result>,
  ) => Promise<ContentPickerSearchPage<Result>>;
  checkIfHasMoreResults: (page: ContentPickerSearchPage<Result>) => boolean;
  getResultItems: (page: ContentPickerSearchPage<Result>) => Item[];
  numberOfResultColumns: number | Record<ResultLayout, number>;
  renderSearchResult: (entry: { item: Item; index: number }, onPress: () => void) => ReactNode;
};

/** Phones use "list" and tablets use "grid". */
export type ResultLayout = 'list' | 'grid';

/** The number of columns for results that consist mostly of a picture. */
export const tileColumns = { list: 2, grid: 3 };
