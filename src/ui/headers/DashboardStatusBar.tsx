import { StatusBar } from 'react-native';
import { useThemeMatcher } from '../theme/useTheme';

/** The status bar of the first screens, which extend behind it. Its icons match the colour scheme. */
export const DashboardStatusBar = () => (
  <StatusBar
    translucent
    animated
    backgroundColor="transparent"
    barStyle={useThemeMatcher().matchTheme('dark-content', 'light-content')}
  />
);
