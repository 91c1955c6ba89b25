/*
 * Turns a constant search definition into a full provider. The definition supplies the looks and
 * the parser; the hook adds translated titles, fetching and paging. The first page goes through
 * the API client, and later pages follow the URL that the previous page returned.
 */
import { useTranslation } from '@/i18n/IntlProvider';
import { fetchAndRead } from '@/core/connection/fetchAndRead';
import { headers } from '@/core/requests/hostAndHeaders';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import {
  searchTavermund,
  TavermundSearchResponseBody,
  type TavermundSearchContentType,
  type TavermundSearchResult,
} from '@/surface/media/mediaSearch';
import type { ContentPickerSearchProvider, SearchResultItem } from './searchProvider';

/**
 * A Tavermund search for one type of content. Mark the titles with `N__`, because `useTavermundSearchProvider`
 * translates them.
 */
export type TavermundSearch<Item extends SearchResultItem> = Omit<
  ContentPickerSearchProvider<TavermundSearchResult, Item>,
  'search' | 'checkIfHasMoreResults' | 'getResultItems'
> & {
  contentType: TavermundSearchContentType;
  /**
   * Runs on each result whenever `getResultItems` is called, so it should be cheap and free of
   * side effects. It returns a new object each time if the parser builds one.
   */
  parseResultItem: (result: TavermundSearchResult) => Item;
};

/** Pass a constant `definition`, because each new object creates a new provider. */
export function useTavermundSearchProvider<Item extends SearchResultItem>(
  definition: TavermundSearch<Item>,
): ContentPickerSearchProvider<TavermundSearchResult, Item> {
  const client = useApiClient();
  const { __ } = useTranslation();
  // `contentType` and `parseResultItem` are taken out so that they don't end up on the provider.
  const { contentType, parseResultItem, title, compactTitle, ...others } = definition;

  return {
    ...others,
    title: __(title),
    compactTitle: compactTitle && __(compactTitle),
    // For a next page, `query` is ignored: the URL alone decides what is fetched.
    search: (query, lastPage) =>
      lastPage
        ? fetchNextPage(lastPage.nextPageUrl)
        : client.request(searchTavermund, { contentType, query }),
    checkIfHasMoreResults: ({ nextPageUrl }) => Boolean(nextPageUrl),
    getResultItems: ({ results }) => results.map(parseResultItem),
  };
}

/**
 * Callers should consult `checkIfHasMoreResults` first, because a page without a next URL makes
 * this reject. The reply is parsed into the same page shape, so it can in turn be passed as
 * `lastPage`.
 */
async function fetchNextPage(url: string | null) {
  if (!url) throw new Error('No more results');
  return fetchAndRead(url, { method: 'GET', headers: headers() }, async (reply) =>
    TavermundSearchResponseBody.parse(await reply.json()),
  );
}
