import type { Theme } from '@react-navigation/native';
import type { ColorScheme } from './classResolver';
import { getColor } from './palette';

const font = (fontFamily: string, fontWeight: '400' | '500' | '600' | '700') => ({
  fontFamily,
  fontWeight,
});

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
      regular: font('Inter-Regular', '400'),
      medium: font('Inter-Medium', '500'),
      bold: font('Inter-SemiBold', '600'),
      heavy: font('Inter-Bold', '700'),
    },
  };
}
