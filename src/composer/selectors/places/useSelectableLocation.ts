import { useQuery } from '@tanstack/react-query';
import { useLocale } from '@/i18n/IntlProvider';
import type { PostLocation } from '../../store/PostModalState';
import { type PlacesAPI, useGoogleMapsAPI } from './PlacesAPI';

export type FullLocation = PostLocation;

/** A place in the search results. Only the results of a search near the device include coordinates. */
export type SelectableLocation = { id: string; name: string; lat?: number; lng?: number };

type SearchResult =
  | { status: 'empty' }
  | { status: 'loading' }
  | { status: 'loaded'; locations: SelectableLocation[] }
  | { status: 'errored'; error: unknown };

const isFullLocation = (place: SelectableLocation): place is SelectableLocation & FullLocation =>
  typeof place.lat === 'number' && typeof place.lng === 'number';

type Position = Pick<FullLocation, 'lat' | 'lng'>;
type Query = { text: string; language: string; signal: AbortSignal };

async function findNearby(places: PlacesAPI, center: Position, { text, language, signal }: Query) {
  const options = {
    keyword: text || undefined,
    language,
    radiusInMeters: 200,
    rankBy: 'prominence',
  };
  const { results } = await places.nearbySearch(center, options, { signal });
  return results.map(({ place_id: id, name, geometry }) => ({ id, name, ...geometry.location }));
}

async function findByText(places: PlacesAPI, { text, language, signal }: Query) {
  const { predictions } = await places.autocomplete(text, { language }, { signal });
  return predictions.map(({ place_id: id, description: name }) => ({ id, name }));
}

async function findPlaces(
  places: PlacesAPI,
  position: Position | undefined,
  query: Query,
): Promise<SearchResult> {
  try {
    const found = position ? findNearby(places, position, query) : findByText(places, query);
    return { status: 'loaded', locations: await found };
  } catch (error) {
    if (!query.signal.aborted) {
      console.warn('[useSelectableLocation] Failed to search for locations:', error);
    }
    return { status: 'errored', error };
  }
}

/** Searches for places by text. If `position` is set, searches near it and uses the text only as a filter. */
export function useSelectableLocation(
  position: Position | undefined,
  text: string,
  { sessionId }: { sessionId: string },
) {
  const { standard: language } = useLocale();
  const { places } = useGoogleMapsAPI(sessionId);
  const isSearching = text !== '' || position !== undefined;

  const { data: searchResult = { status: 'loading' } } = useQuery<SearchResult>({
    queryKey: ['selectableLocations', sessionId, position, text, language],
    queryFn: ({ signal }) => findPlaces(places, position, { text, language, signal }),
    enabled: isSearching,
    initialData: isSearching ? undefined : { status: 'empty' },
    // Show the last results until the new ones have loaded.
    placeholderData: (last) => (last?.status === 'loaded' ? last : undefined),
    // Send one request for each change, and don't cache the result, because it may be an error.
    staleTime: Infinity,
    gcTime: 0,
  });

  async function fetchLocationDetails(place: SelectableLocation): Promise<FullLocation> {
    if (isFullLocation(place)) return { name: place.name, lat: place.lat, lng: place.lng };
    // Set a time limit, because publishing the post waits for this request.
    const { result } = await places.details(place.id, { language }, { timeLimit: 10_000 });
    return { name: result.formatted_address, ...result.geometry.location };
  }
  return { searchResult, fetchLocationDetails };
}
