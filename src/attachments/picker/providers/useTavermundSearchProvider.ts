import { useMemo } from 'react';
import { useTranslation } from '@/i18n/IntlProvider';
import { exchange } from '@/core/connection/exchange';
import { headers } from '@/core/requests/identity';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import {
  searchTavermund,
  TavermundSearchResponseBody,
  type TavermundSearchContentType,
  type TavermundSearchResult,
} from '@/surface/media/mediaSearch';
import type { ContentPickerSearchProvider, SearchResultItem } from './searchProvider';

/** One of the searches that the service makes itself: what it asks for, and how that looks. Titles are not translated yet. */
export type TavermundSearch<Item extends SearchResultItem> = Omit<
  ContentPickerSearchProvider<TavermundSearchResult, Item>,
  'search' | 'checkIfHasMoreResults' | 'getResultItems'
> & {
  contentType: TavermundSearchContentType;
  parseResultItem: (result: TavermundSearchResult) => Item;
};

/** The definition is a constant, so the provider stays the same one, too. */
export function useTavermundSearchProvider<Item extends SearchResultItem>(
  definition: TavermundSearch<Item>,
): ContentPickerSearchProvider<TavermundSearchResult, Item> {
  const client = useApiClient();
  const { __ } = useTranslation();

  return useMemo(() => {
    const { contentType, parseResultItem, title, compactTitle, ...look } = definition;
    return {
      ...look,
      title: __(title),
      compactTitle: compactTitle && __(compactTitle),
      search: (query, lastPage) =>
        lastPage
          ? fetchNextPage(lastPage.nextPageUrl)
          : client.request(searchTavermund, { contentType, query }),
      checkIfHasMoreResults: ({ nextPageUrl }) => Boolean(nextPageUrl),
      getResultItems: ({ results }) => results.map(parseResultItem),
    };
  }, [definition, client, __]);
}

async function fetchNextPage(address: string | null) {
  if (!address) throw new Error('No more results');
  return exchange(address, { method: 'GET', headers: headers() }, async (reply) =>
    TavermundSearchResponseBody.parse(await reply.json()),
  );
}
