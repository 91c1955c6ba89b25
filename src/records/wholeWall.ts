import { toSnakeCaseKeys } from './keyCase';
import { readerOf } from './readerOf';
import { readWall, Wall, WallBuilder } from './Wall';
import { WallBackground } from './WallBackground';

const readBackground = readerOf(WallBackground);
const readBuilder = readerOf(WallBuilder);
const readLinks = readerOf(Wall.shape.links);

const plainBackground = {
  url: '',
  fill: 'cover',
  effects: [],
  luminance_name: 'light',
  dominant_color_as_rgb: 'rgb(255,255,255)',
} as unknown as WallBackground;

/**
 * The first that is heard of a board, from a lookup or a list, made so that its screen can be drawn: what is missing or
 * has a wrong form costs that part alone.
 */
export function wholeWall(record: object): Wall {
  const told = toSnakeCaseKeys(record);
  return {
    title: '',
    description: '',
    portrait: '',
    ...readWall(told),
    builder: { id: 0, role: null, ...readBuilder(told.builder) },
    background: { ...plainBackground, ...readBackground(told.background) },
    links: readLinks(told.links) ?? {},
  } as Wall;
}
