import { useMemo } from 'react';
import type { ContentPickerSearchProviderId } from '../contentPicker';
import { spotifySearch, youtubeSearch } from './mediaSearches';
import { gifSearch, imageSearch } from './pictureSearches';
import type { ContentPickerSearchProvider } from './searchProvider';
import { useAiImageSearchProvider } from './useAiImageSearchProvider';
import { useTavermundSearchProvider } from './useTavermundSearchProvider';
import { webSearch } from './webSearch';

/** All places to search, in the order in which they are offered. */
export function useContentPickerSearchProviders(): ContentPickerSearchProvider[] {
  const images = useTavermundSearchProvider(imageSearch);
  const gifs = useTavermundSearchProvider(gifSearch);
  const videos = useTavermundSearchProvider(youtubeSearch);
  const songs = useTavermundSearchProvider(spotifySearch);
  const pages = useTavermundSearchProvider(webSearch);
  const aiImages = useAiImageSearchProvider();

  return useMemo(
    () => [images, gifs, videos, songs, pages, aiImages],
    [images, gifs, videos, songs, pages, aiImages],
  );
}

/** The drawing provider is alone while it is active, and else offered only by its own item. */
export function offeredProviders(
  providers: ContentPickerSearchProvider[],
  activeId: ContentPickerSearchProviderId | null,
  idsToInclude?: ContentPickerSearchProviderId[],
): ContentPickerSearchProvider[] {
  if (activeId === 'cantDraw') return providers.filter(({ id }) => id === 'cantDraw');
  return providers.filter(({ id }) =>
    idsToInclude ? idsToInclude.includes(id) : id !== 'cantDraw',
  );
}
