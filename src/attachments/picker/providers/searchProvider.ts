import type { ComponentType, ReactNode } from 'react';
import type { IconName } from '@/ui';
import type { ContentPickerSearchProviderId } from '../contentPicker';

/** Something found, as its provider draws it. The address is what gets attached. */
export type SearchResultItem = { url: string };

/** What the service found, and where it goes on. The page itself leads to the next one. */
export type ContentPickerSearchPage<Result = any> = {
  results: Result[];
  nextPageUrl: string | null;
};

/** A place that content is searched in, with the look of what is found there. */
export type ContentPickerSearchProvider<Result = any, Item extends SearchResultItem = any> = {
  id: ContentPickerSearchProviderId;
  icon: IconName;
  title: string;
  /** For the provider's tab, where there is little room. */
  compactTitle?: string;
  /** Shows below the tabs while the provider is active. */
  AccessoryComponent?: ComponentType;
  search: (
    query: string,
    lastPage?: ContentPickerSearchPage<Result>,
  ) => Promise<ContentPickerSearchPage<Result>>;
  checkIfHasMoreResults: (page: ContentPickerSearchPage<Result>) => boolean;
  getResultItems: (page: ContentPickerSearchPage<Result>) => Item[];
  /** One number for every layout, or those of the phone's list and the tablet's grid. */
  numberOfResultColumns: number | Record<ResultLayout, number>;
  renderSearchResult: (entry: { item: Item; index: number }, onPress: () => void) => ReactNode;
};

export type ResultLayout = 'list' | 'grid';

/** For results that are pictures above all. */
export const tileColumns = { list: 2, grid: 3 };
