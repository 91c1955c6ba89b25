import codes from './glyphara.json';
import { createIconComponents } from './createIconComponents';

export type IconName = keyof typeof codes;

/** The design kit's icons. Older screens use `ImIcon`. */
export const { Glyph, Icon, AnimatedIcon } = createIconComponents('Glyphara', codes);

export const allIcons = Object.keys(codes);
