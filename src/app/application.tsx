import './quietConsole';
// Before the screens, so that a crash while they load is reported.
import './startReporting';
// The stored state then comes while the rest of the code is being read.
import '@/core/connection/connectionConfig';
import './configureStore';
import { registerRootComponent } from 'expo';
import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native';
import { devModeConfigurator } from '@/core/devMode';
import { navigationRef } from '@/core/navigation/service';
import { showNoticesInFront } from '@/platform/notices';
import { isDevelopmentBuild } from '@/platform/reach';
import { startParameters } from '@/platform/startParameters';
import { CrashBoundary } from './CrashBoundary';

void devModeConfigurator.checkForPersistentEnabledStatus();
showNoticesInFront();

// For the console and for browser tests: some screens are opened by links or replies alone.
if (isDevelopmentBuild) Object.assign(globalThis, { corkelNavigation: navigationRef });

// Both roots run beside each other, or one without the other: each reads its own code when it starts.
/* eslint-disable @typescript-eslint/no-require-imports */
const readApp = (): ComponentType => require('./App').App;
const readShareApp = (): ComponentType => require('./ShareApp').ShareApp;
const readGallery = (): ComponentType => require('./gallery').Gallery;
/* eslint-enable */

AppRegistry.setWrapperComponentProvider(() => CrashBoundary);
AppRegistry.registerComponent('Corkel', readApp);
AppRegistry.registerComponent('CorkelShareExtension', readShareApp);

// The generated native project and the page start the root of another name.
const readFirstRoot = startParameters.shared
  ? readShareApp
  : startParameters.gallery
    ? readGallery
    : readApp;
registerRootComponent(function FirstRoot() {
  const Root = readFirstRoot();
  return <Root />;
});
