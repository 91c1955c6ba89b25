import { readFileSync } from 'node:fs';
import { hasRight, requireBoard, getSignedInUser } from '../access';
import { staticHost } from '../configuration';
import type { Control } from '../control';
import type { Data } from '../data/data';
import { mapThemes } from '../data/mapThemes';
import { html, page, toScriptJson } from '../html';
import { boardStyles, pageFonts, getPageScript } from '../pageAssets';
import { getBoardPageState } from '../records/boardPage';
import { findBoard } from '../records/boards';
import { createChannelToken } from '../records/surface';
import { binaryReply, type Reply } from '../replies';
import type { Router, ServiceRequest } from '../router';

/** Returns the web page of a board or of one of its posts. Undefined if the user can't read the board. */
export function boardPage(
  data: Data,
  control: Control,
  request: ServiceRequest,
): Reply | undefined {
  const [, namespace = '', name = '', postId] =
    /^\/([^/]+)\/([^/]+)(?:\/wish\/(\d+))?\/?$/.exec(request.path) ?? [];
  const board = findBoard(data, namespace, name);
  const user = getSignedInUser(data, request);
  if (!board || !hasRight(data, board, 'read', user)) return undefined;

  const start = {
    board: { ...getBoardPageState(data, board, user), expandedPostId: postId && Number(postId) },
    mapPictures: Object.fromEntries(mapThemes.map((theme) => [theme.id, theme.background.url])),
    channelToken: createChannelToken(data, board, user),
    firstContact: control.boardPageContact,
  };
  return page(
    { title: board.settings.title, look: boardStyles },
    html`<header id="head"></header>
      <main id="board"></main>
      <p id="empty" hidden>No posts here yet</p>
      <p id="notice" role="alert" hidden></p>
      <p id="offline" role="status" hidden>
        Connection lost. Trying again … <button data-do="reload">Try now</button>
      </p>
      <script type="application/json" id="start">
        ${toScriptJson(start)}
      </script>
      <script>
        ${getPageScript('boardPage/main')};
      </script>`,
  );
}

export function boardPageRoutes(router: Router, data: Data) {
  for (const [weight, file] of Object.entries(pageFonts)) {
    const font = require.resolve(`@expo-google-fonts/inter/${file}.ttf`);
    router
      .on(staticHost)
      .get(`/fonts/${weight}.ttf`, () => binaryReply('font/ttf', readFileSync(font)));
  }
  router.get('/api/1/walls/{id}/page_state', (request) => {
    const board = requireBoard(data, request, request.params.id, 'read');
    return getBoardPageState(data, board, getSignedInUser(data, request));
  });
}
