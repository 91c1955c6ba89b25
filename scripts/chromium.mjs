import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { CommandFailed, run, runTool } from './tools.mjs';

// The tests take a third less time in the headless shell, so install it even if there is another browser.
const shell = 'chromium-headless-shell';
const others = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

function findOnPath(name) {
  const found = spawnSync('which', [name], { encoding: 'utf8' });
  return found.status === 0 ? found.stdout.trim() : undefined;
}

/** Finds the browser for the tests: the one named in CHROMIUM, one on the PATH, or a newly installed one. */
export function findChromium() {
  const named = process.env.CHROMIUM;
  if (named) {
    if (existsSync(named)) return named;
    throw new CommandFailed(`CHROMIUM is set to ${named}, but there is no such file.`);
  }
  return (
    findOnPath(shell) ??
    installFromDebian(shell) ??
    others.map(findOnPath).find(Boolean) ??
    installFromDebian('chromium') ??
    installFromPlaywright()
  );
}

function installFromDebian(name) {
  const isRootOnDebian = process.getuid?.() === 0 && existsSync('/etc/debian_version');
  if (!isRootOnDebian) return undefined;
  console.log(`Installing ${name} ...`);
  try {
    run('apt-get', ['update', '-qq'], { quiet: true });
    run('apt-get', ['install', '-y', '-qq', name], { quiet: true });
    return findOnPath(name);
  } catch {
    // This distribution may not have the package, so try the next way to get a browser.
    return undefined;
  }
}

function installFromPlaywright() {
  try {
    runTool('playwright', ['install', 'chromium']);
    return undefined; // Playwright finds the browser that it has installed
  } catch {
    throw new CommandFailed(
      'The browser tests need Chromium: install it, or set CHROMIUM to the path of a browser.',
    );
  }
}
