/*
 * Builds the React Navigation theme for a colour scheme from palette colours and Inter fonts.
 */
import type { Theme } from '@react-navigation/native';
import type { ColorScheme } from './classResolver';
import { getFontStyle } from '@/platform/getFontStyle';
import { getColor } from './palette';

export function buildNavigationTheme(scheme: ColorScheme = 'light'): Theme {
  // The text names describe the text's own shade, so they cross over: the light scheme takes
  // `dark-text`.
  const isLight = scheme === 'light';
  // The weights are shifted: `bold` gets Inter-SemiBold, and Inter-Bold is used for `heavy`.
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
      regular: getFontStyle('Inter-Regular'),
      medium: getFontStyle('Inter-Medium'),
      bold: getFontStyle('Inter-SemiBold'),
      heavy: getFontStyle('Inter-Bold'),
    },
  };
}
