import { useTranslation } from '@/i18n/IntlProvider';
import type { WishColor } from '@/records/WishColor';
import { fallbackToKnownValue } from '@/records/enumWithFallback';
import type { PaletteColor } from '@/ui/theme/palette';
import { createThemeMatcher, useTheme } from '@/ui/theme/useTheme';
import { useSurfaceContext } from '../state/SurfaceContext';

/** A colour for light boards, and one for dark boards. */
type Shades = [light: PaletteColor, dark: PaletteColor];

const backgrounds: Record<string, Shades> = {
  red: ['scarlet-100', 'scarlet-800'],
  orange: ['canary-100', 'tangerine-800'],
  green: ['park-100', 'park-800'],
  blue: ['oceanic-100', 'oceanic-800'],
  purple: ['grape-100', 'grape-800'],
};
const noBackground: Shades = ['light-ui-100', 'dark-ui-100'];

const banners: Record<string, Shades> = {
  red: ['scarlet-200', 'scarlet-800'],
  orange: ['canary-200', 'tangerine-800'],
  green: ['park-200', 'park-800'],
  blue: ['oceanic-200', 'oceanic-800'],
  purple: ['grape-200', 'grape-800'],
};
const noBanner: Shades = ['light-ui-200', 'dark-ui-200'];

/** In the order in which the colour picker lists them. Null is the default colour. */
export const postColors = [null, 'red', 'orange', 'green', 'blue', 'purple'] as const;

/**
 * Returns a theme matcher for the board's colour scheme. Panels follow the device's scheme, but the colours of posts
 * must always match the board. A board that the app renders itself has no `SurfaceContext`, but the surrounding scheme
 * is already the board's.
 */
function useBoardThemeMatcher() {
  const surroundingScheme = useTheme();
  const { wall } = useSurfaceContext().state;
  return createThemeMatcher(
    wall ? fallbackToKnownValue(wall.color_scheme, 'light') : surroundingScheme,
  );
}

export function useGetPostDisplayColor() {
  const { matchThemeColor } = useBoardThemeMatcher();
  return {
    getPostDisplayColor: (color: WishColor) =>
      matchThemeColor(...(backgrounds[color ?? ''] ?? noBackground)),
    getPostBannerDisplayColor: (color: WishColor) =>
      matchThemeColor(...(banners[color ?? ''] ?? noBanner)),
  };
}

export function usePostColorDisplayName(color: WishColor): string {
  const { __ } = useTranslation();
  const { matchTheme } = useBoardThemeMatcher();
  switch (color) {
    case 'red':
      return __('Red');
    case 'orange':
      return matchTheme(__('Yellow'), __('Orange'));
    case 'green':
      return __('Green');
    case 'blue':
      return __('Blue');
    case 'purple':
      return __('Purple');
    default:
      return matchTheme(__('White'), __('Black'));
  }
}
