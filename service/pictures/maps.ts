import { html } from '../html';
import { svg } from './drawings';

type MapStyle = { land: string; water: string; road: string; text: string };

const road = { land: '#E9EEDD', water: '#A9D3E8', road: '#FFFFFF', text: '#3B4148' };
const satellite = { land: '#41573B', water: '#1D3B52', road: 'none', text: '#FFFFFF' };

const styles: Record<string, MapStyle> = {
  roadmap: road,
  terrain: { ...road, land: '#CBD8A8', road: '#F6F1DC' },
  satellite,
  hybrid: { ...satellite, road: '#E8D9A0' },
};

export const mapTypes = Object.keys(styles);

type MapOptions = { width: number; height: number; type: string; center: string; hasPin: boolean };

/** Draws an imaginary map, labelled with the name in `center`. */
export function drawMap({ width, height, type, center, hasPin }: MapOptions): string {
  const { land, water, road, text } = styles[type]!;
  // Rotate the drawing by an angle that depends on the name so that each place looks different.
  const angle = [...center].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 360, 7);
  const street = (at: number) => `M-900 ${at}H900M${at * 1.4} -900V900`;
  const ground =
    `<rect width="640" height="480" fill="${land}"/>` +
    `<g transform="translate(320 240) rotate(${angle})">` +
    `<path d="M-900 150C-400 60 -200 260 100 170S600 90 900 190V900H-900Z" fill="${water}"/>` +
    `<path d="${[-300, -180, -60, 70].map(street).join('')}" stroke="${road}" stroke-width="10" fill="none"/></g>`;
  const pin =
    '<path d="M320 240C296 204 290 194 290 178a30 30 0 0 1 60 0c0 16-6 26-30 62Z" fill="#E5393F"/><circle cx="320" cy="178" r="11" fill="#FFF"/>';
  const label = `<text x="320" y="276" font-family="sans-serif" font-size="22" text-anchor="middle" fill="${text}">${html`${center}`.text}</text>`;
  return svg(
    width,
    height,
    `<svg viewBox="0 0 640 480">${ground}${hasPin ? pin : ''}${label}</svg>`,
  );
}
