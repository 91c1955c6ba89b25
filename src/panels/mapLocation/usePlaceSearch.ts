import { randomUUID } from 'expo-crypto';
import { useRef, useState } from 'react';
import {
  type LatLng,
  type PlacePrediction,
  useGoogleMapsAPI,
} from '@/composer/selectors/places/PlacesAPI';
import { showMessage } from '@/core/requests/alerts';
import { useWhileMounted } from '@/core/useWhileMounted';

const succeeded = 'OK';
const noPredictions: PlacePrediction[] = [];

/** Suggests places while the user types. Ignores responses to earlier text. */
export function usePlaceSearch() {
  const [sessionId] = useState(randomUUID);
  const { places } = useGoogleMapsAPI(sessionId);
  const whileMounted = useWhileMounted();
  const latestQuery = useRef('');
  const [query, setQuery] = useState('');
  const [predictions, setPredictions] = useState<PlacePrediction[]>();

  async function search(text: string) {
    latestQuery.current = text;
    setQuery(text);
    setPredictions(undefined);
    if (!text) return;
    try {
      const reply = await whileMounted(places.autocomplete(text));
      if (latestQuery.current !== text) return;
      setPredictions(reply.status === succeeded ? reply.predictions : noPredictions);
    } catch (error) {
      if (latestQuery.current !== text) return;
      setPredictions(noPredictions);
      void showMessage(error);
    }
  }

  async function locate({ place_id: id }: PlacePrediction): Promise<LatLng | undefined> {
    if (!id) return undefined;
    try {
      const { status, result } = await whileMounted(places.details(id));
      return status === succeeded ? result.geometry.location : undefined;
    } catch (error) {
      void showMessage(error);
      return undefined;
    }
  }

  return { query, predictions, isSearching: query !== '' && !predictions, search, locate };
}
