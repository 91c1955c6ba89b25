import type { ColorTuple } from '@/records/fields';

/** Whether a picture is light or dark. It is "unknown" if the service hasn't sent the picture's colours. */
export const TavermundLuminance = { dark: 'dark', light: 'light', unknown: 'unknown' } as const;
export type TavermundLuminance = keyof typeof TavermundLuminance;

/** The perceived brightness, from 0 to 255. */
export const getValue = ([red, green, blue]: ColorTuple) =>
  Math.round(0.299 * red + 0.587 * green + 0.114 * blue);

export const getName = (color: ColorTuple) => (getValue(color) > 170 ? 'light' : 'dark');
export const isLight = (color: ColorTuple) => getName(color) === 'light';
export const isDark = (color: ColorTuple) => getName(color) === 'dark';
