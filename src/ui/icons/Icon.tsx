import codes from './glyphara.json';
import { iconComponents } from './glyphText';

export type IconName = keyof typeof codes;

/** The kit's own glyphs. */
export const { Glyph, Icon, AnimatedIcon } = iconComponents('Glyphara', codes);

export const allIcons = Object.keys(codes);
