import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { CommandFailed, root, runTool } from './tools.mjs';

const inputs = [
  '.env',
  '.env.local',
  'app.config.ts',
  'app.json',
  'assets',
  'babel.config.js',
  'metro.config.js',
  'src',
  'tsconfig.json',
];

const digest = (data) => createHash('sha256').update(data).digest('hex');

function fingerprint(name) {
  const file = path.join(root, name);
  if (!existsSync(file) || name.includes('.test.')) return '';
  if (!statSync(file).isDirectory()) return name + digest(readFileSync(file));
  return readdirSync(file)
    .sort()
    .map((entry) => fingerprint(`${name}/${entry}`))
    .join();
}

/**
 * Exports the app for a target into build/TARGET, unless nothing has changed since the last export. `project` is the
 * folder of another app that uses the same packages.
 */
export function exportApp(target, { env = {}, args = [], folder = target, project = '' }) {
  const output = path.join(root, 'build', folder);
  const marker = path.join(output, '.fingerprint');
  // The other apps also use this app's packages and bundler options.
  const sources = [
    'package-lock.json',
    'metro.config.js',
    ...inputs.map((name) => path.join(project, name)),
  ];
  const configuration = Object.entries({ ...process.env, ...env })
    .filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
    .sort();
  const current = digest(sources.map(fingerprint).join() + JSON.stringify([configuration, args]));
  if (existsSync(marker) && readFileSync(marker, 'utf8') === current) return output;

  console.log(`Building the app for ${target === 'web' ? 'the browser' : target} ...`);
  rmSync(output, { recursive: true, force: true });
  try {
    runTool('expo', ['export', '--platform', target, '--output-dir', output, ...args], {
      env: { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', CI: '1', ...env },
      folder: project,
      quiet: true,
    });
  } catch (error) {
    throw new CommandFailed(`${error.message}\nThe app could not be built; see the errors above.`);
  }
  writeFileSync(marker, current);
  return output;
}

/** Makes a development build for the browser. It sends the requests for all hosts to the stand-in service. */
export const buildBrowserApp = () =>
  exportApp('web', { env: { EXPO_PUBLIC_GATEWAY: 'origin' }, args: ['--no-minify'] });

/**
 * Builds the Android app for the simulated phone. The code stays readable, and its source map contains the names of the
 * app's modules.
 */
export const buildAndroidApp = () =>
  exportApp('android', { args: ['--no-minify', '--no-bytecode', '--source-maps'] });
