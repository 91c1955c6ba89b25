import type { Theme } from '@react-navigation/native';
import type { ColorScheme } from './classResolver';
import { typeface } from '@/platform/typeface';
import { getColor } from './palette';

/** The navigator's own parts in the kit's colours and fonts. */
export function buildNavigationTheme(scheme: ColorScheme = 'light'): Theme {
  const isLight = scheme === 'light';
  return {
    dark: scheme === 'dark',
    colors: {
      primary: getColor('corkel-pink'),
      background: getColor(isLight ? 'light-ui' : 'dark-ui'),
      card: getColor(isLight ? 'light-ui-200' : 'dark-ui-200'),
      text: getColor(isLight ? 'dark-text' : 'light-text'),
      border: 'transparent',
      notification: getColor(isLight ? 'selection-light' : 'selection-dark'),
    },
    fonts: {
      regular: typeface('Inter-Regular'),
      medium: typeface('Inter-Medium'),
      bold: typeface('Inter-SemiBold'),
      heavy: typeface('Inter-Bold'),
    },
  };
}
