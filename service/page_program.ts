import { buildSync } from 'esbuild';
import { readFileSync } from 'node:fs';
import path from 'node:path';
import { palette } from '@/ui/theme/palette';
import { throughGateway } from './addresses';
import { staticHost } from './configuration';
import { Html } from './html';

type Program = 'board_page/main' | 'board_page/frame' | 'board_page/slideshow' | 'editor_page/main';

const programs = new Map<string, Html>();

/** A page's script, put together when the first of its pages is opened. */
export function programOf(name: Program): Html {
  const known = programs.get(name);
  if (known) return known;
  const { outputFiles } = buildSync({
    entryPoints: [path.join(__dirname, `${name}.ts`)],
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
const lookOf = (file: string) =>
  new Html(
    `${fontFaces.join('')}:root{${colors.join(';')}}\n${readFileSync(path.join(__dirname, file), 'utf8')}`,
  );
export const boardLook = lookOf('board_page/board.css');
export const editorLook = lookOf('editor_page/editor.css');
