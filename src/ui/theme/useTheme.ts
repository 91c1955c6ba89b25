import { useMemo } from 'react';
import type { ColorScheme } from './classResolver';
import { getColor, type PaletteColor } from './palette';
import { useTailwind, useTailwindEnvironment } from './TailwindContainer';

export const useTheme = () => useTailwindEnvironment().colorScheme;

/** For what follows another scheme than the one around it. */
export function themeMatcher(scheme: ColorScheme) {
  function matchTheme<Value>(light: Value, dark: Value): Value {
    if (scheme === 'light') return light;
    if (scheme === 'dark') return dark;
    throw new Error(`Unsupported theme: ${scheme}`);
  }
  return {
    matchTheme,
    matchThemeClass: matchTheme<string>,
    matchThemeColor: (light: PaletteColor, dark: PaletteColor) => getColor(matchTheme(light, dark)),
  };
}

/** Picks the light or the dark value. The functions stay the same ones until the scheme changes. */
export function useThemeMatcher() {
  const scheme = useTheme();
  return useMemo(() => themeMatcher(scheme), [scheme]);
}

export const useDefaultBackgroundColorClass = () =>
  useThemeMatcher().matchThemeClass('bg-light-ui', 'bg-dark-ui');

export const useDefaultTextColorClass = () =>
  useThemeMatcher().matchThemeClass('text-dark-text', 'text-light-text');

export const useSelectedTextColorStyle = () =>
  useTailwind()('text-selection-light dark:text-selection-dark');

/** A hairline in the faintest text colour. */
export const useSeparatorStyles = () =>
  useTailwind()('bg-dark-text-400 dark:bg-light-text-400 h-hairline');
