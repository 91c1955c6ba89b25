import { toSnakeCaseKeys } from './keyCase';
import { createLenientParser } from './createLenientParser';
import { parseWall, Wall, WallBuilder } from './Wall';
import { WallBackground } from './WallBackground';

const parseBackground = createLenientParser(WallBackground);
const parseBuilder = createLenientParser(WallBuilder);
const parseLinks = createLenientParser(Wall.shape.links);

const defaultBackground = {
  url: '',
  fill: 'cover',
  effects: [],
  luminance_name: 'light',
  dominant_color_as_rgb: 'rgb(255,255,255)',
} as unknown as WallBackground;

/**
 * Completes a partial record, such as one from a lookup or a list, so that the board's screen can render. Fields that
 * the screen can do without, such as `privacy_policy`, may still be missing.
 */
export function toCompleteWall(record: object): Wall {
  const wall = toSnakeCaseKeys(record);
  return {
    title: '',
    description: '',
    portrait: '',
    ...parseWall(wall),
    builder: { id: 0, role: null, ...parseBuilder(wall.builder) },
    background: { ...defaultBackground, ...parseBackground(wall.background) },
    links: parseLinks(wall.links) ?? {},
  } as Wall;
}
