import { buildSync } from 'esbuild';
import { readFileSync } from 'node:fs';
import path from 'node:path';
import { palette } from '@/ui/theme/palette';
import { throughGateway } from './addresses';
import { staticHost } from './configuration';
import { Html } from './html';

const folder = path.join(__dirname, 'board_page');

const programs = new Map<string, Html>();

/** A script of the board's pages, put together when the first of them is opened. */
export function programOf(name: 'main' | 'frame' | 'slideshow'): Html {
  const known = programs.get(name);
  if (known) return known;
  const { outputFiles } = buildSync({
    entryPoints: [path.join(folder, `${name}.ts`)],
    bundle: true,
    write: false,
    format: 'iife',
    target: 'es2022',
    loader: { '.svg': 'text' },
  });
  const program = new Html(outputFiles[0]!.text);
  programs.set(name, program);
  return program;
}

/** A value for such a script. "<" must not end its element early. */
export const asJson = (value: unknown) =>
  new Html(JSON.stringify(value).replaceAll('<', '\\u003c'));

export const fonts = { 400: '400Regular/Inter_400Regular', 700: '700Bold/Inter_700Bold' };

const fontFaces = Object.keys(fonts).map(
  (weight) =>
    `@font-face{font-family:Inter;font-weight:${weight};font-display:swap;src:url(${throughGateway(
      `https://${staticHost}/fonts/${weight}.ttf`,
    )})}`,
);
const colors = Object.entries(palette).map(([name, color]) => `--${name}:${color}`);
export const boardLook = new Html(
  `${fontFaces.join('')}:root{${colors.join(';')}}\n${readFileSync(path.join(folder, 'board.css'), 'utf8')}`,
);
