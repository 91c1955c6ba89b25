import { readFileSync } from 'node:fs';
import path from 'node:path';
import { AndroidConfig } from 'expo/config-plugins';
import { root, runTool } from '../../tools.mjs';
import { findFiles } from './readNatives';

const source = path.join(root, 'android/app/src/main');

/** Generates the Android project that a native build starts from. */
export const writeNativeProject = () =>
  runTool('expo', ['prebuild', '--platform', 'android', '--no-install', '--no-clean'], {
    env: { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', CI: '1' },
    quiet: true,
  });

/** Returns the root component of the activity that handles an action, such as launching the app. */
export async function getRootComponent(action: 'MAIN' | 'SEND') {
  const { manifest } = await AndroidConfig.Manifest.readAndroidManifestAsync(
    path.join(source, 'AndroidManifest.xml'),
  );
  const activity = manifest.application?.[0]?.activity?.find(({ 'intent-filter': filters = [] }) =>
    filters.some((filter) =>
      filter.action?.some(({ $ }) => $['android:name'] === `android.intent.action.${action}`),
    ),
  );
  if (!activity) throw new Error(`No activity handles ${action}`);

  return getActivityComponent(activity.$['android:name']!.split('.').at(-1)!);
}

/** Returns an activity's root component. If the activity only starts another one, returns that one's root component. */
function getActivityComponent(className: string): string {
  const [file] = findFiles(path.join(source, 'java'), new RegExp(`^${className}\\.kt$`));
  const text = file ? readFileSync(file, 'utf8') : '';
  const name = /getMainComponentName\(\).*"(.+)"/.exec(text)?.[1];
  if (name) return name;
  const next = /setClassName\([^)]*?(\w+)::class/.exec(text)?.[1];
  if (!next) throw new Error(`${className} starts neither a root component nor another activity`);
  return getActivityComponent(next);
}
