import { hasRight, getSignedInUser } from '../access';
import type { Board } from '../data/boards';
import { type Data, createSecret } from '../data/data';
import { cardPage, html, toScriptJson } from '../html';
import { createPdf } from '../pictures/pdf';
import { render } from '../pictures/render';
import { getTableRows, createCsv, createXlsx } from '../records/boardTable';
import { findBoard } from '../records/boards';
import { binaryReply, notFoundReply } from '../replies';
import type { Router, ServiceRequest } from '../router';
import { drawBoardPreview } from './pictures';

const tables = {
  csv: { type: 'text/csv; charset=utf-8', write: createCsv },
  xlsx: {
    type: 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
    write: createXlsx,
  },
};

/**
 * Exports boards as files. The URL of a CSV or XLSX file is the board's own URL with a file extension. PDF and PNG
 * files take longer to create, so the app opens a page that reports when they are ready.
 */
export function exportRoutes(router: Router, data: Data) {
  const ifReadable = (request: ServiceRequest, board?: Board) =>
    board && hasRight(data, board, 'read', getSignedInUser(data, request)) ? board : undefined;

  function waitingPage(request: ServiceRequest, extension: string) {
    const key = request.query.get('public_key') ?? '';
    const board = ifReadable(request, findBoard(data, 'wall', key));
    if (!board) {
      return cardPage(
        { title: 'Export', status: 403 },
        html`<h1>You cannot export this corkel</h1>`,
      );
    }
    const name = createSecret();
    data.exports.set(name, board.id);
    const result = {
      message_type: 'corkel_export_result',
      url: `https://${request.host}/_/exports/files/${name}.${extension}`,
      extension,
    };
    return cardPage(
      { title: 'Export' },
      html`<h1>Your ${extension.toUpperCase()} is being made</h1>
        <p class="soft" role="status">${board.settings.title}</p>
        <script>
          setTimeout(() => {
            document.querySelector('h1').textContent = 'Your file is ready';
            window.__androidAppMsgCenter?.postMessage(JSON.stringify(${toScriptJson(result)}));
          }, 800);
        </script>`,
    );
  }
  router.get('/_/exports/document_status', (request) => waitingPage(request, 'pdf'));
  router.get('/_/exports/screenshot_status', (request) => waitingPage(request, 'png'));

  // The key in the URL is enough to open the file, because printers and download managers send no access token.
  router.get('/_/exports/files/{key}.{extension}', async ({ params: { key = '', extension } }) => {
    const board = data.boards.find(({ id }) => id === data.exports.get(key));
    if (!board) return notFoundReply;
    const drawing = drawBoardPreview(data, board);
    if (extension === 'png') return binaryReply('image/png', await render(drawing, 'png'));
    const picture = await render(drawing, 'jpeg');
    return binaryReply('application/pdf', createPdf(picture, { width: 600, height: 400 }));
  });

  for (const [extension, { type, write }] of Object.entries(tables)) {
    router.get(`/{namespace}/{name}.${extension}`, (request) => {
      const { namespace = '', name = '' } = request.params;
      const board = ifReadable(request, findBoard(data, namespace, name));
      if (!board) return notFoundReply;
      return binaryReply(type, write(getTableRows(data, board, getSignedInUser(data, request))));
    });
  }
}
