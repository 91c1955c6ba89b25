import './quietConsole';
// Import this before the screens so that crashes while they load are reported.
import './startReporting';
// Start restoring the stored state now, while the rest of the code loads.
import '@/core/connection/connectionConfig';
import './configureStore';
import { registerRootComponent } from 'expo';
import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native';
import { devModeConfigurator } from '@/core/devMode';
import { navigationRef } from '@/core/navigation/service';
import { enableForegroundNotifications } from '@/platform/localNotifications';
import { isDevelopmentBuild } from '@/platform/getReachableUrl';
import { startParameters } from '@/platform/startParameters';
import { CrashBoundary } from './CrashBoundary';

void devModeConfigurator.checkForPersistentEnabledStatus();
enableForegroundNotifications();

// Lets developers and browser tests open any screen directly.
if (isDevelopmentBuild) Object.assign(globalThis, { corkelNavigation: navigationRef });

/* eslint-disable @typescript-eslint/no-require-imports -- load each root component's code only when it starts */
const loadApp = (): ComponentType => require('./App').App;
const loadShareApp = (): ComponentType => require('./ShareApp').ShareApp;
const loadGallery = (): ComponentType => require('./gallery').Gallery;
/* eslint-enable */

AppRegistry.setWrapperComponentProvider(() => CrashBoundary);
AppRegistry.registerComponent('Corkel', loadApp);
AppRegistry.registerComponent('CorkelShareExtension', loadShareApp);

// The generated native project and the web page start the root component named "main", which `registerRootComponent`
// registers.
const loadFirstRoot = startParameters.shared
  ? loadShareApp
  : startParameters.gallery
    ? loadGallery
    : loadApp;
registerRootComponent(function FirstRoot() {
  const Root = loadFirstRoot();
  return <Root />;
});
