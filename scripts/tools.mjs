// Functions that all commands share. Import only modules of Node here, because this code also runs before the packages
// are installed.
import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = path.join(path.dirname(fileURLToPath(import.meta.url)), '..');

export class CommandFailed extends Error {}

/** Runs a command in a folder of the project, and throws an error if it fails. */
export function run(command, args, { env = {}, folder = '', quiet = false } = {}) {
  const result = spawnSync(command, args, {
    cwd: path.join(root, folder),
    env: { ...process.env, ...env },
    stdio: quiet ? ['ignore', 'pipe', 'pipe'] : ['ignore', 'inherit', 'inherit'],
    encoding: 'utf8',
  });
  if (result.error) throw new CommandFailed(`${command}: ${result.error.message}`);
  if (result.status === 0) return result.stdout;
  if (quiet) console.error(`${result.stdout}${result.stderr}`);
  throw new CommandFailed(`${[command, ...args].join(' ')} failed with exit code ${result.status}`);
}

export const runTool = (name, args, options) =>
  run(process.execPath, [path.join(root, toolPaths[name]), ...args], options);

const toolPaths = {
  depcruise: 'node_modules/dependency-cruiser/bin/dependency-cruise.mjs',
  eslint: 'node_modules/eslint/bin/eslint.js',
  expo: 'node_modules/expo/bin/cli',
  jest: 'node_modules/jest/bin/jest.js',
  playwright: 'node_modules/@playwright/test/cli.js',
  prettier: 'node_modules/prettier/bin/prettier.cjs',
  tsc: 'node_modules/typescript7/bin/tsc',
};

/** Whether node_modules matches the lock file. npm stores a list of the installed packages in the folder. */
function arePackagesInstalled() {
  const installedFile = path.join(root, 'node_modules/.package-lock.json');
  if (!existsSync(installedFile)) return false;
  const packagesIn = (file) => JSON.parse(readFileSync(file, 'utf8')).packages;
  const installed = packagesIn(installedFile);
  return Object.entries(packagesIn(path.join(root, 'package-lock.json'))).every(
    // The first entry is the app itself. Optional packages may be missing, because some are for other systems.
    ([folder, { version, optional }]) =>
      !folder || optional || installed[folder]?.version === version,
  );
}

export function installPackages() {
  if (arePackagesInstalled()) return;
  console.log('Installing packages (one to three minutes) ...');
  try {
    // Don't download the upload tool of the crash reporter. Only releases need it, and it comes from another server.
    run('npm', ['ci', '--loglevel=error'], { env: { SENTRYCLI_SKIP_DOWNLOAD: '1' } });
  } catch (error) {
    throw new CommandFailed(
      `${error.message}\nThe packages could not be installed. Check the connection to the npm registry and the free disk space (2 GB), then run the command again.`,
    );
  }
}

/** Runs `main`. If a command fails, prints a plain message instead of a stack trace. */
export async function command(main) {
  const [major, minor] = process.versions.node.split('.').map(Number);
  if (major < 20 || (major === 20 && minor < 19)) {
    console.error(`Corkel needs Node 20.19 or later; this is ${process.version}.`);
    process.exit(1);
  }
  try {
    await main();
  } catch (error) {
    console.error(error instanceof CommandFailed ? `\n${error.message}` : error);
    // Exit explicitly, because a process that `main` has started may still be running.
    process.exit(1);
  }
}
