import { iconComponents } from './glyphText';
import codes from './vessamit.json';

export type ImIconName = keyof typeof codes;

/** The glyphs of the older screens. */
export const {
  Glyph: ImGlyph,
  Icon: ImIcon,
  AnimatedIcon: AnimatedImIcon,
} = iconComponents('Vessamit', codes);
