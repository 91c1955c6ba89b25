import { callPlatform } from './callPlatform';
import { installExpoModules } from './expoModules';
import type { HostFunctions, PhoneSettings } from './hostFunctions';
import { Report } from './report';
import { installRuntime } from './runtime';
import { installReactNativeModules } from './reactNativeModules';
import { watchExports } from './usedExports';
import { Views } from './views';
import { createAnimations } from './worklets/animations';

/**
 * Installs the simulated phone in the app's JavaScript engine. Returns functions for the test to use and observe the
 * app.
 */
export function install(outside: HostFunctions) {
  const settings: PhoneSettings = JSON.parse(outside.settings);
  const report = new Report();
  const runtime = installRuntime(outside, report);
  const views = new Views(settings, report, runtime.later);
  const phone = { outside, settings, report, runtime, views };
  const { files } = installExpoModules(phone);
  installReactNativeModules({ ...phone, files }, createAnimations(phone));
  Object.assign(globalThis, { nativeFabricUIManager: views.createUIManager() });

  return { report, views, watchExports, callPlatform, startApp: runtime.startApp };
}

export type PhoneInternals = ReturnType<typeof install>;
