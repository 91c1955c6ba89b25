import { buildSync } from 'esbuild';
import { readFileSync } from 'node:fs';
import path from 'node:path';
import { palette } from '@/ui/theme/palette';
import { throughGateway } from './gatewayUrls';
import { staticHost } from './configuration';
import { Html } from './html';

type PageScript = 'boardPage/main' | 'boardPage/frame' | 'boardPage/slideshow' | 'editorPage/main';

const scripts = new Map<string, Html>();

/** Bundles each script only once, when its page is first requested. */
export function getPageScript(name: PageScript): Html {
  const cached = scripts.get(name);
  if (cached) return cached;
  const { outputFiles } = buildSync({
    entryPoints: [path.join(__dirname, `${name}.ts`)],
    bundle: true,
    write: false,
    format: 'iife',
    target: 'es2022',
    loader: { '.svg': 'text' },
  });
  const script = new Html(outputFiles[0]!.text);
  scripts.set(name, script);
  return script;
}

export const pageFonts = { 400: '400Regular/Inter_400Regular', 700: '700Bold/Inter_700Bold' };

const fontFaces = Object.keys(pageFonts).map(
  (weight) =>
    `@font-face{font-family:Inter;font-weight:${weight};font-display:swap;src:url(${throughGateway(
      `https://${staticHost}/fonts/${weight}.ttf`,
    )})}`,
);
const colors = Object.entries(palette).map(([name, color]) => `--${name}:${color}`);
const readStyles = (file: string) =>
  new Html(
    `${fontFaces.join('')}:root{${colors.join(';')}}\n${readFileSync(path.join(__dirname, file), 'utf8')}`,
  );
export const boardStyles = readStyles('boardPage/board.css');
export const editorStyles = readStyles('editorPage/editor.css');
