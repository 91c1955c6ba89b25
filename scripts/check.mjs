// Runs all checks that need neither a build nor a browser.
import { command, installPackages, runTool } from './tools.mjs';

export function check() {
  const steps = [
    ['Format', 'prettier', ['--check', '--log-level=warn', '--cache', '.']],
    ['Types', 'tsc', ['--noEmit']],
    ['Types of the browser app', 'tsc', ['--noEmit', '-p', 'tsconfig.browser.json']],
    ['Lint', 'eslint', ['--cache', '--concurrency=auto', '--max-warnings=0', '.']],
    ['Imports between folders', 'depcruise', ['src', '--output-type', 'err']],
    // Restart workers that use a lot of memory. At the end, they would take so long to exit that Jest reports a leak.
    // Don't move this limit to jest.config.js. There, it makes Jest ignore `--runInBand`, which debuggers need.
    ['Unit tests', 'jest', ['--silent', '--workerIdleMemoryLimit=400MB']],
  ];
  for (const [title, tool, args] of steps) {
    console.log(`\n— ${title}`);
    runTool(tool, args);
  }
}

if (process.argv[1]?.endsWith('check.mjs')) {
  await command(() => {
    installPackages();
    check();
  });
}
