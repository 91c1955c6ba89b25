/*
 * Hands a colour scheme down through a React context of its own, given by the caller or taken from
 * the device. Without a provider, readers get 'light'.
 */
import { createContext, type ReactNode } from 'react';
import type { ColorScheme } from './classResolver';
import { useDeviceColorScheme } from './TailwindContainer';

/** Not used by the app. Components get the colour scheme from `TailwindContainer`. */
export const ThemeContext = createContext<ColorScheme>('light');

type ThemeProviderProps = { theme: ColorScheme; children: ReactNode };

export const ThemeProvider = ({ theme, children }: ThemeProviderProps) => (
  <ThemeContext.Provider value={theme}>{children}</ThemeContext.Provider>
);

/**
 * A scheme set on a surrounding `TailwindContainer` has no effect here.
 */
export const SystemThemeProvider = ({ children }: { children: ReactNode }) => (
  <ThemeProvider theme={useDeviceColorScheme()}>{children}</ThemeProvider>
);
