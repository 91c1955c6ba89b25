import { useMemo } from 'react';
import type { ColorScheme } from './classResolver';
import { getColor, type PaletteColor } from './palette';
import { useTailwind, useTailwindEnvironment } from './TailwindContainer';

export const useTheme = () => useTailwindEnvironment().colorScheme;

/** Like `useThemeMatcher`, for a component whose colour scheme differs from the surrounding one. */
export function createThemeMatcher(scheme: ColorScheme) {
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

/**
 * Returns functions that pick the first value in the light scheme and the second in the dark scheme. The functions stay
 * the same until the scheme changes.
 */
export function useThemeMatcher() {
  const scheme = useTheme();
  return useMemo(() => createThemeMatcher(scheme), [scheme]);
}

export const useDefaultBackgroundColorClass = () =>
  useThemeMatcher().matchThemeClass('bg-light-ui', 'bg-dark-ui');

export const useDefaultTextColorClass = () =>
  useThemeMatcher().matchThemeClass('text-dark-text', 'text-light-text');

export const useSelectedTextColorStyle = () =>
  useTailwind()('text-selection-light dark:text-selection-dark');

export const useSeparatorStyles = () =>
  useTailwind()('bg-dark-text-400 dark:bg-light-text-400 h-hairline');
