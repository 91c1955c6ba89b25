import { readdirSync, readFileSync } from 'node:fs';
import { SourceMap } from 'node:module';
import path from 'node:path';

/** Returns the JavaScript of an Android export, and which modules it contains. */
export function readBundle(build: string) {
  const folder = path.join(build, '_expo/static/js/android');
  const name = readdirSync(folder).find((file) => file.endsWith('.js'));
  if (!name) throw new Error(`${folder} contains no JavaScript bundle`);
  const file = path.join(folder, name);
  const script = readFileSync(file, 'utf8');
  const map = new SourceMap(JSON.parse(readFileSync(`${file}.map`, 'utf8')));
  return { script, modules: findModules(script, map) };
}

/** Returns the IDs that the bundle uses for the app's own modules, by their path below src. */
function findModules(script: string, map: SourceMap) {
  const modules = new Map<string, number>();
  let source: string | undefined;
  for (const [index, line] of script.split('\n').entries()) {
    if (line.startsWith('__d(')) source = undefined;
    source ??= sourceOf(map, index);
    const id = /^\},(\d+),\[/.exec(line)?.[1];
    if (id && source) modules.set(source, Number(id));
  }
  return modules;
}

function sourceOf(map: SourceMap, line: number) {
  const entry = map.findEntry(line, 2);
  if (!('originalSource' in entry) || entry.generatedLine !== line) return undefined;
  return /^\/src\/(.+)\.tsx?$/.exec(entry.originalSource)?.[1];
}
