import { callPlatform } from './callPlatform';
import { installExpoModules } from './expoModules';
import type { Outside, Settings } from './outside';
import { Report } from './report';
import { installSurroundings } from './surroundings';
import { installReactNativeModules } from './reactNativeModules';
import { watchExports } from './usedExports';
import { Views } from './views';
import { createAnimations } from './worklets/animations';

/** Installs what a phone provides in the app's own engine, and returns what a test needs to observe and use the app. */
export function install(outside: Outside) {
  const settings: Settings = JSON.parse(outside.settings);
  const report = new Report();
  const surroundings = installSurroundings(outside, report);
  const views = new Views(settings, report, surroundings.later);
  const phone = { outside, settings, report, surroundings, views };
  const { files } = installExpoModules(phone);
  installReactNativeModules({ ...phone, files }, createAnimations(phone));
  Object.assign(globalThis, { nativeFabricUIManager: views.createUIManager() });

  return { report, views, watchExports, callPlatform, startApp: surroundings.startApp };
}

export type Inside = ReturnType<typeof install>;
