import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { CommandFailed, run, runTool } from './tools.mjs';

// The shell has no window of its own and starts a page in half the time.
const names = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
];

function onPath() {
  for (const name of names) {
    const found = spawnSync('which', [name], { encoding: 'utf8' });
    if (found.status === 0) return found.stdout.trim();
  }
  return undefined;
}

/** The browser for the tests: the one named in CHROMIUM, one on the PATH, or a newly installed one. */
export function findChromium() {
  const named = process.env.CHROMIUM;
  if (named) {
    if (existsSync(named)) return named;
    throw new CommandFailed(`CHROMIUM names ${named}, which is not there.`);
  }
  const found = onPath();
  if (found) return found;

  console.log('Installing Chromium ...');
  const isRootOnDebian = process.getuid?.() === 0 && existsSync('/etc/debian_version');
  return (isRootOnDebian && installFromDebian()) || installFromPlaywright();
}

function installFromDebian() {
  try {
    run('apt-get', ['update', '-qq'], { quiet: true });
  } catch {
    return undefined;
  }
  for (const name of ['chromium-headless-shell', 'chromium']) {
    try {
      run('apt-get', ['install', '-y', '-qq', name], { quiet: true });
      return onPath();
    } catch {
      // Older systems, and those that descend from Debian, may not have the package.
    }
  }
  return undefined;
}

function installFromPlaywright() {
  try {
    runTool('playwright', ['install', 'chromium']);
    return undefined; // Playwright finds its own.
  } catch {
    throw new CommandFailed(
      'The browser tests need Chromium: install it, or name one in the variable CHROMIUM.',
    );
  }
}
