import { readerOf } from './readerOf';
import { readWall, Wall } from './Wall';
import { WallBackground } from './WallBackground';

const readBackground = readerOf(WallBackground);
const readLinks = readerOf(Wall.shape.links);

const plainBackground = {
  url: '',
  fill: 'cover',
  effects: [],
  luminance_name: 'light',
  dominant_color_as_rgb: 'rgb(255,255,255)',
} as unknown as WallBackground;

/**
 * The first that is heard of a board, made so that its screen can be drawn: what is missing or has a wrong form costs
 * that part alone.
 */
export function wholeWall(told: Partial<Record<keyof Wall, unknown>>): Wall {
  return {
    title: '',
    description: '',
    portrait: '',
    builder: { id: 0, role: null },
    ...readWall(told),
    background: { ...plainBackground, ...readBackground(told.background) },
    links: readLinks(told.links) ?? {},
  } as Wall;
}
