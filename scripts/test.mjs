import { buildBrowserApp } from './build.mjs';
import { check } from './check.mjs';
import { command, installPackages, run, runTool } from './tools.mjs';

await command(() => {
  installPackages();
  check();
  console.log('\n— Android app on a simulated phone');
  run(process.execPath, ['--import', 'tsx', 'scripts/device/main.ts']);
  const app = buildBrowserApp();
  console.log('\n— Browser tests');
  runTool('playwright', ['test', ...process.argv.slice(2)], { env: { CORKEL_APP: app } });
});
