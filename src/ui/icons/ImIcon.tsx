import { createIconComponents } from './createIconComponents';
import codes from './vessamit.json';

export type ImIconName = keyof typeof codes;

/** The icons of the older screens. New screens use `Icon`. */
export const {
  Glyph: ImGlyph,
  Icon: ImIcon,
  AnimatedIcon: AnimatedImIcon,
} = createIconComponents('Vessamit', codes);
