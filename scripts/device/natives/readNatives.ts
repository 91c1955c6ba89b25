/*
 * Collects what native code offers to JavaScript by reading the sources in `node_modules`. Spec
 * files go through `readSpec` and Kotlin modules through `readDefinition`, while view names and
 * feature flags are picked out of C++ files with patterns. `readNatives` merges it all into one
 * object, and the autolinking tool decides which packages count besides React Native itself.
 */
import { execFileSync } from 'node:child_process';
import { existsSync, readdirSync, readFileSync, statSync } from 'node:fs';
import path from 'node:path';
import { root } from '../../tools.mjs';
import { readDefinition } from './kotlin';
import type { Natives } from './natives';
import { readSpec } from './specs';

const packages = path.join(root, 'node_modules');
const reactNative = path.join(packages, 'react-native');

/** Finds the native modules and views in the installed packages so that we don't have to maintain a list. */
export function readNatives(): Natives {
  const natives: Natives = {
    modules: {},
    views: readReactNativeViews(),
    expo: {},
    featureFlags: readFeatureFlags(),
  };
  for (const file of specFiles()) {
    const { modules, views } = readSpec(file);
    // If two specs define the same module name, the one read later replaces the earlier one.
    Object.assign(natives.modules, modules);
    natives.views.push(...views);
  }
  for (const { projects } of getLinkedPackages('resolve').modules) {
    for (const { sourceDir, modules } of projects) {
      for (const { classifier } of modules) {
        const className = classifier.split('.').at(-1);
        // Only the first match is taken, which also ends the search through the folder. The file
        // must be named after the class.
        const [file] = findFiles(sourceDir, new RegExp(`^${className}\\.kt$`));
        // Skip the few modules that come without their source.
        if (!file) continue;
        const { name, definition } = readDefinition(readFileSync(file, 'utf8'), className);
        // The key is the name that the definition declares, which can differ from the class name.
        natives.expo[name] = definition;
      }
    }
  }
  return natives;
}

/** Returns the packages that the native build links, including local modules. */
function getLinkedPackages(command: string) {
  const program = path.join(packages, 'expo-modules-autolinking/bin/expo-modules-autolinking.js');
  const args = [program, command, '--platform', 'android', '--json'];
  // The command decides the shape of the result: `resolve` gives `modules`, `react-native-config`
  // gives `dependencies`. If the tool fails, this throws and nothing is read.
  return JSON.parse(execFileSync(process.execPath, args, { cwd: root, encoding: 'utf8' }));
}

function* specFiles() {
  const own = path.join(reactNative, 'src/private');
  // The lookbehind skips names such as `NativeFooIOS.js`, which don't apply to Android.
  yield* findFiles(own, /^Native.*(?<!IOS)\.js$|NativeComponent\.js$/);
  yield* findFiles(path.join(reactNative, 'Libraries'), /NativeComponent\.js$/);

  const linked: { root: string }[] = Object.values(
    getLinkedPackages('react-native-config').dependencies,
  );
  for (const { root: folder } of linked) {
    const { codegenConfig } = JSON.parse(readFileSync(path.join(folder, 'package.json'), 'utf8'));
    if (!codegenConfig) continue;
    const specs = path.join(folder, codegenConfig.jsSrcsDir ?? '.');
    // Declaration files such as `NativeFoo.d.ts` are left out.
    yield* findFiles(specs, /^(Native.*|.*NativeComponent)(?<!\.d)\.(ts|tsx|js)$/);
  }
}

export function* findFiles(folder: string, name: RegExp): Generator<string> {
  // A folder that doesn't exist yields nothing instead of throwing.
  for (const entry of existsSync(folder) ? readdirSync(folder) : []) {
    const file = path.join(folder, entry);
    if (!statSync(file).isDirectory()) {
      if (name.test(entry)) yield file;
    } else if (!/^(__tests__|node_modules|test|androidTest|build)$/.test(entry)) {
      yield* findFiles(file, name);
    }
  }
}

/** Returns the names of React Native's views that have no spec, including their alternative names. */
function readReactNativeViews(): string[] {
  const renderer = path.join(reactNative, 'ReactCommon/react/renderer');
  const sources = findFiles(path.join(renderer, 'components'), /\.(cpp|h)$/);
  const otherNames = path.join(renderer, 'componentregistry/componentNameByReactViewName.cpp');
  // Matches both the constants that name a component and the comparisons that map another name to
  // it. `viewName == "Foo"` gives `Foo`.
  const names = /(?:ComponentName\[\] =|viewName ==)\s*"(\w+)"/g;
  return [...sources, otherNames].flatMap((file) =>
    [...readFileSync(file, 'utf8').matchAll(names)].map(([, name]) => name!),
  );
}

function readFeatureFlags(): Natives['featureFlags'] {
  const folder = path.join(reactNative, 'ReactCommon/react/featureflags');
  // Releases override some of the default values, so read their file last.
  const texts = ['Defaults', 'OverridesOSSStable'].map((name) =>
    readFileSync(path.join(folder, `ReactNativeFeatureFlags${name}.h`), 'utf8'),
  );
  // The optional `f` keeps the suffix of a C++ float out of the value: `return 2.5f;` gives `2.5`,
  // which `JSON.parse` can read.
  const featureFlags = texts.join('').matchAll(/(\w+)\(\) override\s*\{\s*return ([\w.]+?)f?;/g);
  // For a repeated name, `fromEntries` keeps the last value, so an override wins over its default.
  return Object.fromEntries([...featureFlags].map(([, name, value]) => [name, JSON.parse(value!)]));
}
