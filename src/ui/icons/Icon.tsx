import codes from './glyphara.json';
import { iconComponents } from './glyphText';

export type IconName = keyof typeof codes;

/** The kit's own glyphs. */
export const { Icon, AnimatedIcon, ReanimatedIcon } = iconComponents('Glyphara', codes);

export const allIcons = Object.keys(codes);
