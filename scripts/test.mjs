import { exportApp, buildBrowserApp } from './build.mjs';
import { check } from './check.mjs';
import { findChromium } from './chromium.mjs';
import { command, installPackages, runTool } from './tools.mjs';

await command(() => {
  installPackages();
  check();
  exportApp('android', { args: ['--no-minify', '--no-bytecode'] });
  const app = buildBrowserApp();
  console.log('\n— Browser tests');
  const chromium = findChromium();
  runTool('playwright', ['test', ...process.argv.slice(2)], {
    env: { CORKEL_APP: app, ...(chromium && { CHROMIUM: chromium }) },
  });
});
