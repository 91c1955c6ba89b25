import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { gzipSync } from 'node:zlib';
import { reportSize } from './figures';

/** Reports the size of the Android app's bytecode, compressed as in a download from the store. */
export function reportAndroidSize(build: string) {
  const folder = path.join(build, '_expo/static/js/android');
  const files = readdirSync(folder).filter((name) => name.endsWith('.hbc'));
  const sizes = files.map((name) => gzipSync(readFileSync(path.join(folder, name))).length);
  reportSize('Android bytecode', sizes.reduce((sum, size) => sum + size, 0) / 1000);
}
