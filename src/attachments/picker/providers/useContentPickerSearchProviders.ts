import type { ContentPickerSearchProviderId } from '../contentPicker';
import { spotifySearch, youtubeSearch } from './mediaSearches';
import { gifSearch, imageSearch } from './pictureSearches';
import type { ContentPickerSearchProvider } from './searchProvider';
import { useAiImageSearchProvider } from './useAiImageSearchProvider';
import { useTavermundSearchProvider } from './useTavermundSearchProvider';
import { webSearch } from './webSearch';

/** Returns the search providers in the order of their tabs. */
export function useContentPickerSearchProviders(): ContentPickerSearchProvider[] {
  return [
    useTavermundSearchProvider(imageSearch),
    useTavermundSearchProvider(gifSearch),
    useTavermundSearchProvider(youtubeSearch),
    useTavermundSearchProvider(spotifySearch),
    useTavermundSearchProvider(webSearch),
    useAiImageSearchProvider(),
  ];
}

/**
 * Returns the providers to offer to the user. By default, AI images aren't among them, because they have their own item
 * in the picker. Once the user has selected that item, AI images are the only provider.
 */
export function getVisibleProviders(
  providers: ContentPickerSearchProvider[],
  activeId: ContentPickerSearchProviderId | null,
  idsToInclude?: ContentPickerSearchProviderId[],
): ContentPickerSearchProvider[] {
  if (activeId === 'cantDraw') return providers.filter(({ id }) => id === 'cantDraw');
  return providers.filter(({ id }) =>
    idsToInclude ? idsToInclude.includes(id) : id !== 'cantDraw',
  );
}
