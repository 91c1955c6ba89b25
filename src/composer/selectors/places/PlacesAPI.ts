import { nanoid } from 'nanoid';
import { useMemo } from 'react';
import { fetchAndRead, type FetchOptions } from '@/core/connection/fetchAndRead';
import { configuration } from '@/platform/configuration';

type Parameters = Record<string, string | number | null | undefined>;
export type LatLng = { lat: number; lng: number };

/** Sends requests to the maps service. It belongs to a third party, so the requests contain nothing about the user. */
class MapsClient {
  /** The maps service bills a text search as one request if all its requests have the same session ID. */
  constructor(readonly sessionId = nanoid()) {}

  request<Reply>(path: string, parameters: Parameters, init: FetchOptions = {}): Promise<Reply> {
    const { mapsHost, placesKey } = configuration;
    const all = { ...parameters, key: placesKey, sessiontoken: this.sessionId };
    const query = new URLSearchParams();
    for (const [name, value] of Object.entries(all)) {
      if (value !== undefined && value !== null) query.append(name, String(value));
    }
    return fetchAndRead(`https://${mapsHost}/maps/api${path}?${query}`, init, (reply) =>
      reply.json(),
    );
  }
}

/** The language in which places are returned. Defaults to the place's own language. */
type Language = { language?: string };
type NearbyOptions = Language & { keyword?: string; radiusInMeters: number; rankBy: string };

export type PlacePrediction = { place_id: string; description: string };

/** The formats of successful replies. After an error, a reply contains only a status, so reading its results throws. */
type Predictions = { status: string; predictions: PlacePrediction[] };
type Details = {
  status: string;
  result: { formatted_address: string; geometry: { location: LatLng } };
};
type Nearby = {
  results: { place_id: string; name: string; geometry: { location: LatLng } }[];
};

export class PlacesAPI {
  constructor(private readonly client: MapsClient) {}

  autocomplete = (input: string, { language }: Language = {}, init: FetchOptions = {}) =>
    this.client.request<Predictions>('/place/autocomplete/json', { input, language }, init);

  details = (place_id: string, { language }: Language = {}, init: FetchOptions = {}) =>
    this.client.request<Details>('/place/details/json', { place_id, language }, init);

  nearbySearch = (
    { lat, lng }: LatLng,
    { keyword, language, radiusInMeters, rankBy }: NearbyOptions,
    init: FetchOptions = {},
  ) =>
    this.client.request<Nearby>(
      '/place/nearbysearch/json',
      { keyword, language, rankBy, location: `${lat},${lng}`, radius: radiusInMeters },
      init,
    );
}

export const useGoogleMapsAPI = (sessionId: string) =>
  useMemo(() => ({ places: new PlacesAPI(new MapsClient(sessionId)) }), [sessionId]);
