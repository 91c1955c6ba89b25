import codes from './glyphara.json';
import { iconComponents } from './glyphText';

export type IconName = keyof typeof codes;

/** The kit's own glyphs. */
export const { Icon, AnimatedIcon } = iconComponents('Glyphara', codes);
