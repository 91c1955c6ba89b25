/*
 * Provides the search that generates pictures from the user's description. Unlike the other
 * providers, it builds its own `search`, which sends the query with the signed-in user's ID and
 * wraps the reply as a single, final page. The generated pictures serve directly as result items,
 * without a parsing step.
 */
import { useCurrentUser } from '@/api/people/useCurrentUser';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import { useTranslation } from '@/i18n/IntlProvider';
import { fetchAiArts, type AiArt } from '@/surface/media/aiArts';
import { ContentPickerSearchResultCell } from './ContentPickerSearchResultCell';
import { type ContentPickerSearchProvider, tileColumns } from './searchProvider';

/** In milliseconds. Generating pictures takes up to a minute, or longer when the service is busy. */
const timeLimit = 120_000;

export function useAiImageSearchProvider(): ContentPickerSearchProvider<AiArt, AiArt> {
  const client = useApiClient();
  const { __ } = useTranslation();
  const userId = useCurrentUser().user?.id;

  return {
    id: 'cantDraw',
    icon: 'image_search',
    title: __('AI Image Search'),
    compactTitle: __('AI Image'),
    numberOfResultColumns: tileColumns,
    // The second argument, the last page, is left out because there is never a next one. As the
    // function is async, a missing user surfaces as a rejected promise and not as an exception in
    // the caller.
    async search(query) {
      if (!userId) throw new Error('No user is signed in');
      const results = await client.request(fetchAiArts, { userId, query }, { timeLimit });
      return { results, nextPageUrl: null };
    },
    checkIfHasMoreResults: () => false,
    getResultItems: ({ results }) => results,
    // The pictures come without titles here, so the label numbers them from 1.
    renderSearchResult: ({ item, index }, onPress) => (
      <ContentPickerSearchResultCell
        index={index}
        label={`${__('Image')} ${index + 1}`}
        thumbnailUrl={item.url}
        onPress={onPress}
      />
    ),
  };
}
