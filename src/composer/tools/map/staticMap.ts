import { N__ } from '@/i18n/runtime';
import { configuration } from '@/platform/configuration';

export const mapTypes = [
  { type: 'roadMap', title: N__('Road') },
  { type: 'satellite', title: N__('Satellite') },
  { type: 'terrain', title: N__('Terrain') },
  { type: 'hybrid', title: N__('Hybrid') },
] as const;

export type MapType = (typeof mapTypes)[number]['type'];

/** Returns whether the text looks like "latitude, longitude". */
export function isCoordinates(query: string): boolean {
  const parts = query.split(',');
  return parts.length === 2 && parts.every((part) => /^[+-]?\d/.test(part.trim()));
}

/** Returns the URL of a map image. */
export function getSearchURL(
  query: string,
  width: number,
  height: number,
  mapType: MapType,
  hasPin: boolean,
): string {
  const center = encodeURIComponent(isCoordinates(query) ? `"${query}"` : query);
  const parameters = [
    `center=${center}`,
    `key=${configuration.staticMapKey}`,
    'scale=2',
    `size=${width}x${height}`,
    `maptype=${mapType}`,
    'language=en_US',
    hasPin && `markers=${center}`,
  ];
  return `https://${configuration.mapsHost}/maps/api/staticmap?${parameters.filter(Boolean).join('&')}`;
}
