import { buildSync } from 'esbuild';
import { readFileSync } from 'node:fs';
import path from 'node:path';
import { palette } from '@/ui/theme/palette';
import { may, requireBoard, signedInPerson } from '../access';
import { throughGateway } from '../addresses';
import { staticHost } from '../configuration';
import type { Data } from '../data/data';
import { Html, html, page } from '../html';
import { boardPageState } from '../records/board_page';
import { findBoard } from '../records/boards';
import { channelPass } from '../records/surface';
import { bytes, type Reply } from '../replies';
import type { Router, ServiceRequest } from '../router';

const folder = path.join(__dirname, '../board_page');

let program: Html | undefined;

/** The page's own program, put together when somebody first opens a board. */
function pageProgram() {
  program ??= new Html(
    buildSync({
      entryPoints: [path.join(folder, 'main.ts')],
      bundle: true,
      write: false,
      format: 'iife',
      target: 'es2022',
      loader: { '.svg': 'text' },
    }).outputFiles[0]!.text,
  );
  return program;
}

const fonts = { 400: '400Regular/Inter_400Regular', 700: '700Bold/Inter_700Bold' };
const fontFaces = Object.keys(fonts).map(
  (weight) =>
    `@font-face{font-family:Inter;font-weight:${weight};font-display:swap;src:url(${throughGateway(
      `https://${staticHost}/fonts/${weight}.ttf`,
    )})}`,
);
const colors = Object.entries(palette).map(([name, color]) => `--${name}:${color}`);
const look = new Html(
  `${fontFaces.join('')}:root{${colors.join(';')}}\n${readFileSync(path.join(folder, 'board.css'), 'utf8')}`,
);

/** The web page of a board, or of one of its posts, for whoever may read it. */
export function boardPage(data: Data, request: ServiceRequest): Reply | undefined {
  const [, namespace = '', name = '', postId] =
    /^\/([^/]+)\/([^/]+)(?:\/wish\/(\d+))?\/?$/.exec(request.path) ?? [];
  const board = findBoard(data, namespace, name);
  const person = signedInPerson(data, request);
  if (!board || !may(data, board, 'read', person)) return undefined;

  const start = {
    board: { ...boardPageState(data, board, person), expandedPostId: postId && Number(postId) },
    channelToken: channelPass(data, board, person),
    // For tests: how the page meets the app. "late" or "silent".
    bridge: request.query.get('bridge'),
  };
  return page(
    { title: board.settings.title, look },
    html`<header id="head"></header>
      <main id="board"></main>
      <p id="empty" hidden>No posts here yet</p>
      <p id="notice" role="alert" hidden></p>
      <p id="offline" role="status" hidden>
        Connection lost. Trying again … <button data-do="reload">Try now</button>
      </p>
      <script type="application/json" id="start">
        ${new Html(JSON.stringify(start).replaceAll('<', '\\u003c'))}
      </script>
      <script>
        ${pageProgram()};
      </script>`,
  );
}

export function boardPageRoutes(router: Router, data: Data) {
  for (const [weight, file] of Object.entries(fonts)) {
    const font = require.resolve(`@expo-google-fonts/inter/${file}.ttf`);
    router.on(staticHost).get(`/fonts/${weight}.ttf`, () => bytes('font/ttf', readFileSync(font)));
  }
  router.get('/api/*/walls/{id}/page_state', (request) => {
    const board = requireBoard(data, request, request.params.id, 'read');
    return boardPageState(data, board, signedInPerson(data, request));
  });
}
