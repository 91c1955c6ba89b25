import { spawn } from 'node:child_process';
import { buildBrowserApp } from './build.mjs';
import { command, installPackages, root } from './tools.mjs';

await command(() => {
  installPackages();
  const program = ['--import', 'tsx', 'service/main.ts', '--app', buildBrowserApp()];
  const service = spawn(process.execPath, [...program, ...process.argv.slice(2)], {
    cwd: root,
    stdio: 'inherit',
  });
  // Wait for the service to close before exiting. Ctrl-C stops both processes.
  for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => service.kill(signal));
  service.on('exit', (code) => process.exit(code ?? 0));
});
