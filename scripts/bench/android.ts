import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { gzipSync } from 'node:zlib';

/** The bytecode that the store's packages hold, packed as it is downloaded. Most of it is libraries in use, so there is nothing to compare it with. */
export function reportAndroidSize(build: string) {
  console.log(
    `${'Android bytecode'.padEnd(46)}${' '.repeat(9)}${Math.round(bytecodeSize(build))} kB`,
  );
}

function bytecodeSize(build: string): number {
  const folder = path.join(build, '_expo/static/js/android');
  const files = readdirSync(folder).filter((name) => name.endsWith('.hbc'));
  const sizes = files.map((name) => gzipSync(readFileSync(path.join(folder, name))).length);
  return sizes.reduce((sum, size) => sum + size, 0) / 1000;
}
