import { randomUUID } from 'expo-crypto';
import { useRef, useState } from 'react';
import {
  type Coordinates,
  type Prediction,
  useGoogleMapsAPI,
} from '@/composer/selectors/places/PlacesAPI';
import { showMessage } from '@/core/requests/alerts';
import { useWhileMounted } from '@/core/useWhileMounted';

const succeeded = 'OK';
const nothing: Prediction[] = [];

/** Suggests places for what somebody types. Of several answers only that to the newest text counts. */
export function usePlaceSearch() {
  const [sessionId] = useState(randomUUID);
  const { places } = useGoogleMapsAPI(sessionId);
  const whileMounted = useWhileMounted();
  const newest = useRef('');
  const [query, setQuery] = useState('');
  const [predictions, setPredictions] = useState<Prediction[]>();

  async function search(text: string) {
    newest.current = text;
    setQuery(text);
    setPredictions(undefined);
    if (!text) return;
    try {
      const reply = await whileMounted(places.autocomplete(text));
      if (newest.current !== text) return;
      setPredictions(reply.status === succeeded ? reply.predictions : nothing);
    } catch (error) {
      if (newest.current !== text) return;
      setPredictions(nothing);
      void showMessage(error);
    }
  }

  /** Where a suggested place lies, as far as the service knows. */
  async function locate({ place_id: id }: Prediction): Promise<Coordinates | undefined> {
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
