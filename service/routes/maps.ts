import { mapsHost } from '../configuration';
import { type Place, places } from '../data/places';
import { drawMap, mapTypes } from '../pictures/maps';
import { pngReply } from '../pictures/render';
import { jsonReply } from '../replies';
import type { Router } from '../router';

const geometry = ({ lat, lng }: Place) => ({ location: { lat, lng } });

/** Returns the approximate distance in metres. The formula is accurate enough within a town. */
const getDistance = (one: { lat: number; lng: number }, other: { lat: number; lng: number }) =>
  111_000 *
  Math.hypot(one.lat - other.lat, (one.lng - other.lng) * Math.cos((one.lat * Math.PI) / 180));

const matches = (words: string) => {
  const wanted = words.trim().toLowerCase();
  return ({ name, address }: Place) => `${name}, ${address}`.toLowerCase().includes(wanted);
};

/** Simulates the external map service, which doesn't require signing in. */
export function mapRoutes(router: Router) {
  const maps = router.on(mapsHost);

  maps.get('/maps/api/staticmap', ({ query }) => {
    const [width = 0, height = 0] = (query.get('size') ?? '').split('x').map(Number);
    const center = query.get('center') ?? '';
    const type = (query.get('maptype') ?? 'roadmap').toLowerCase();
    if (!query.get('key')) return jsonReply(403, { error: 'The key is missing.' });
    if (!center || !(width > 0) || !(height > 0) || !mapTypes.includes(type)) {
      return jsonReply(400, { error: 'This map cannot be drawn.' });
    }
    const scale = Number(query.get('scale')) || 1;
    const size = { width: width * scale, height: height * scale };
    return pngReply(drawMap({ ...size, type, center, hasPin: query.has('markers') }));
  });

  maps.get('/maps/api/place/autocomplete/json', ({ query }) => {
    const found = places.filter(matches(query.get('input') ?? ''));
    return {
      status: found.length > 0 ? 'OK' : 'ZERO_RESULTS',
      predictions: found.map(({ id, name, address }) => ({
        place_id: id,
        description: `${name}, ${address}`,
      })),
    };
  });
  maps.get('/maps/api/place/details/json', ({ query }) => {
    const found = places.find(({ id }) => id === query.get('place_id'));
    if (!found) return { status: 'NOT_FOUND' };
    const { name, address: formatted_address } = found;
    return { status: 'OK', result: { name, formatted_address, geometry: geometry(found) } };
  });
  maps.get('/maps/api/place/nearbysearch/json', ({ query }) => {
    const [lat = NaN, lng = NaN] = (query.get('location') ?? '').split(',').map(Number);
    const radius = Number(query.get('radius'));
    const found = places
      .filter((place) => getDistance(place, { lat, lng }) <= radius)
      .filter(matches(query.get('keyword') ?? ''));
    return {
      status: found.length > 0 ? 'OK' : 'ZERO_RESULTS',
      results: found.map((place) => ({
        place_id: place.id,
        name: place.name,
        geometry: geometry(place),
      })),
    };
  });
}
