import { NavigationBar } from 'expo-navigation-bar';

/** Makes the system's own buttons at the bottom readable on what lies behind them. */
export const setNavigationButtons = (style: 'dark' | 'light'): void =>
  NavigationBar.setStyle(style);
