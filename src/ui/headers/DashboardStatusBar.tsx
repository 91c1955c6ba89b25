import { StatusBar } from 'react-native';
import { useThemeMatcher } from '../theme/useTheme';

/** A transparent status bar for the welcome screen and the dashboard, whose content extends behind it. */
export const DashboardStatusBar = () => (
  <StatusBar
    translucent
    animated
    backgroundColor="transparent"
    barStyle={useThemeMatcher().matchTheme('dark-content', 'light-content')}
  />
);
