// Before the screens, so that a crash while they load is reported.
import './startReporting';
import { AppRegistry, LogBox } from 'react-native';
import { devModeConfigurator } from '@/core/devMode';
import { App } from './App';

void devModeConfigurator.checkForPersistentEnabledStatus();

// Plain lines are for whoever develops a part; warnings, errors and informational lines stay.
console.log = () => {};

LogBox.ignoreLogs([]);
AppRegistry.registerComponent('Corkel', () => App);
