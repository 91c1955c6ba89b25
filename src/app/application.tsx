import './quietConsole';
// Before the screens, so that a crash while they load is reported.
import './startReporting';
// The stored state then comes while the rest of the code is being read.
import '@/core/connection/connectionConfig';
import './configureStore';
import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';
import { devModeConfigurator } from '@/core/devMode';
import { navigationRef } from '@/core/navigation/service';
import { isDevelopmentBuild } from '@/platform/reach';
import { startParameters } from '@/platform/startParameters';
import { App } from './App';
import { Gallery } from './gallery';
import { ShareApp } from './ShareApp';

void devModeConfigurator.checkForPersistentEnabledStatus();

// For the console and for browser tests: some screens are opened by links or replies alone.
if (isDevelopmentBuild) Object.assign(globalThis, { corkelNavigation: navigationRef });

AppRegistry.registerComponent('Corkel', () => App);
AppRegistry.registerComponent('CorkelShareExtension', () => ShareApp);
// The generated native project and the page start the root of this other name.
registerRootComponent(startParameters.shared ? ShareApp : startParameters.gallery ? Gallery : App);
