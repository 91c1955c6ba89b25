import { StatusBar } from 'react-native';
import { useThemeMatcher } from '../theme/useTheme';

/** The first screens reach up behind the system's status bar, whose signs stay readable on them. */
export const DashboardStatusBar = () => (
  <StatusBar
    translucent
    animated
    backgroundColor="transparent"
    barStyle={useThemeMatcher().matchTheme('dark-content', 'light-content')}
  />
);
