import { AppRegistry, LogBox } from 'react-native';
import { devModeConfigurator } from '@/core/devMode';
import { initialize as initializeAnalytics } from '@/core/reporting/analytics';
import { startCrashReports } from '@/core/reporting/crashReports';
import { App } from './App';

initializeAnalytics();
startCrashReports();
void devModeConfigurator.checkForPersistentEnabledStatus();

// Plain lines are for whoever develops a part; warnings, errors and informational lines stay.
console.log = () => {};

LogBox.ignoreLogs([]);
AppRegistry.registerComponent('Corkel', () => App);
