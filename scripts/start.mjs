import { buildBrowserApp } from './build.mjs';
import { command, installPackages, startProcess } from './tools.mjs';

await command(() => {
  installPackages();
  const app = buildBrowserApp();
  const service = startProcess([
    '--import',
    'tsx',
    'service/main.ts',
    '--app',
    app,
    ...process.argv.slice(2),
  ]);
  // Ctrl-C reaches the service too: it closes, and this command ends with it.
  for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => service.kill(signal));
  service.on('exit', (code) => process.exit(code ?? 0));
});
