import { callPlatform } from './callPlatform';
import { installExpoModules } from './expoModules';
import type { Outside, Settings } from './outside';
import { Report } from './report';
import { installSurroundings } from './surroundings';
import { installToolkitModules } from './toolkitModules';
import { watchExports } from './usedExports';
import { Views } from './views';
import { createAnimations } from './worklets/animations';

/** Puts into the app's own engine what a phone offers there, and gives what a test needs to watch and use the app. */
export function install(outside: Outside) {
  const settings: Settings = JSON.parse(outside.settings);
  const report = new Report();
  const surroundings = installSurroundings(outside, report);
  const views = new Views(settings, report, surroundings.later);
  const phone = { outside, settings, report, surroundings, views };
  const { files } = installExpoModules(phone);
  installToolkitModules({ ...phone, files }, createAnimations(phone));
  Object.assign(globalThis, { nativeFabricUIManager: views.drawing() });

  return { report, views, watchExports, callPlatform, startApp: surroundings.startApp };
}

export type Inside = ReturnType<typeof install>;
