/*
 * Holds the line drawings for the folder dialogs. `Picture` sets the canvas and the outline style,
 * which the paths inherit unless they set their own, and each drawing adds only its shapes. The
 * outline follows the colour scheme, while the fill and accent colours are the same in both.
 */
import type { ReactNode } from 'react';
import Svg, { Path } from 'react-native-svg';
import { getColor } from '@/ui/theme/palette';
import { useThemeMatcher } from '@/ui/theme/useTheme';

type PictureProps = {
  /** The colour scheme that the picture must match. Defaults to the current one. */
  color?: 'light' | 'dark';
};

/**
 * The stroke contrasts with the scheme: `color="dark"` gives the `light-text` outline, even if the
 * app itself is in light mode. The picture is hidden from screen readers.
 */
function Picture({ color, children }: PictureProps & { children: ReactNode }) {
  const { matchTheme } = useThemeMatcher();
  const scheme = color ?? matchTheme('light', 'dark');
  return (
    <Svg
      aria-hidden
      width={64}
      height={64}
      viewBox="0 0 64 64"
      fill="none"
      stroke={getColor(scheme === 'light' ? 'dark-text' : 'light-text')}
      strokeWidth={2.5}
      strokeLinecap="round"
      strokeLinejoin="round"
    >
      {children}
    </Svg>
  );
}

/**
 * Later paths are painted over earlier ones, so changing their order can cover outlines with a
 * fill.
 */
export const WasteBasket = (props: PictureProps) => (
  <Picture {...props}>
    <Path d="M17 22l3.2 30.4A4 4 0 0 0 24.2 56h15.6a4 4 0 0 0 4-3.6L47 22z" fill={basket} />
    <Path d="M26.5 30l1.3 18M32 30v18M37.5 30l-1.3 18" />
    <Path d="M13 16.5l37.5-5.8 1 6.2L14 22.7z" fill={lid} />
    <Path d="M25.5 14.4l-.5-3.2a2.6 2.6 0 0 1 2.2-3l7-1.1a2.6 2.6 0 0 1 3 2.2l.5 3.2" />
    <Path d="M54 30v5M56.5 32.5h-5M9 36v4M11 38H7" stroke={spark} />
  </Picture>
);

export const RenamePencil = (props: PictureProps) => (
  <Picture {...props}>
    <Path d="M14 50l3.2-12.6L42.6 12l9.4 9.4-25.4 25.4z" fill={wood} />
    <Path d="M42.6 12l3.1-3.1a4 4 0 0 1 5.7 0l3.7 3.7a4 4 0 0 1 0 5.7L52 21.4z" fill={lid} />
    <Path d="M17.2 37.4l9.4 9.4M38.4 16.2l9.4 9.4" />
    <Path d="M32 56c4-4 7 3 11 0s6-3 9 0" stroke={spark} />
  </Picture>
);

/**
 * Looked up once, when the module loads, so these colours can't react to a change of theme as the
 * outline does.
 */
const basket = getColor('oceanic-300');
const lid = getColor('corkel-pink-400');
const wood = getColor('canary-400');
const spark = getColor('tangerine-500');
