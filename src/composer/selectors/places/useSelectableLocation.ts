import { useEffect, useState } from 'react';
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

const isFullLocation = <Place extends Partial<Pick<FullLocation, 'lat' | 'lng'>>>(
  place: Place,
): place is Place & Pick<FullLocation, 'lat' | 'lng'> =>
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

/** Searches for places by text. If `position` is set, searches near it and uses the text only as a filter. */
export function useSelectableLocation(
  position: Position | undefined,
  text: string,
  { sessionId }: { sessionId: string },
) {
  const { standard: language } = useLocale();
  const { places } = useGoogleMapsAPI(sessionId);
  /** The result of the last finished search. It stays visible until the next search has finished. */
  const [lastResult, setLastResult] = useState<SearchResult>();
  const { lat, lng } = position ?? {};
  const isSearching = text !== '' || position !== undefined;
  if (!isSearching && lastResult) setLastResult(undefined);

  useEffect(() => {
    if (!isSearching) return;
    const search = new AbortController();
    const { signal } = search;
    const center = { lat, lng };
    const found = isFullLocation(center)
      ? findNearby(places, center, { text, language, signal })
      : findByText(places, { text, language, signal });
    found.then(
      (locations) => !signal.aborted && setLastResult({ status: 'loaded', locations }),
      (error) => {
        if (signal.aborted) return;
        console.warn('[useSelectableLocation] Failed to search for locations:', error);
        setLastResult({ status: 'errored', error });
      },
    );
    return () => {
      search.abort();
      setLastResult((last) => (last?.status === 'loaded' ? last : undefined));
    };
  }, [isSearching, lat, lng, text, language, places]);

  const searchResult: SearchResult = isSearching
    ? (lastResult ?? { status: 'loading' })
    : { status: 'empty' };

  async function fetchLocationDetails(place: SelectableLocation): Promise<FullLocation> {
    if (isFullLocation(place)) return { name: place.name, lat: place.lat, lng: place.lng };
    // Set a time limit, because publishing the post waits for this request.
    const { result } = await places.details(place.id, { language }, { timeLimit: 10_000 });
    return { name: result.formatted_address, ...result.geometry.location };
  }
  return { searchResult, fetchLocationDetails };
}
