/*
 * Builds complete web pages for one post, for a board's slideshow and for the report form. The
 * post and slideshow pages find the board by namespace and name, work out its state for the user
 * who asks, and check the read right before they return anything. Their data is embedded as JSON
 * in the element with the ID start, which stands before the page script so that it is already in
 * the document when the script runs. The report page depends on no request, so it is built once
 * when the module loads.
 */
import { hasRight, getSignedInUser } from '../access';
import type { Data } from '../data/data';
import { cardPage, html, page, toScriptJson } from '../html';
import { boardStyles, getPageScript } from '../pageAssets';
import { getBoardPageState } from '../records/boardPage';
import { findBoard } from '../records/boards';
import type { Router, ServiceRequest } from '../router';

/**
 * A missing board, a missing post and a missing right all lead to this page, so the reader can't
 * tell which of them applied.
 */
const noAccessPage = cardPage(
  { title: 'Not found', status: 404 },
  html`<h1>This is not here for you</h1>`,
);

/** Returns a page with only the text or the attachment of a post, for the app's own post screen. */
function postFrame(data: Data, request: ServiceRequest) {
  const { namespace = '', name = '', part, id } = request.params;
  // Read the access token from the URL. The app opens this page in an incognito web view, which has no access to the
  // session of other pages.
  const pageToken = request.query.get('access_token') ?? undefined;
  // The token replaces any pageToken that the request already has, even when the URL contains none
  // and the value is undefined.
  const user = getSignedInUser(data, { ...request, pageToken });
  const board = findBoard(data, namespace, name);
  // The search covers just the posts in the page state for this user, so a post that this state
  // leaves out counts as missing. Without a board, the result is undefined too.
  const post =
    board && getBoardPageState(data, board, user).posts.find((one) => one.id === Number(id));
  // The order matters: a post exists only if its board does, so hasRight never runs without a
  // board.
  if (!post || !hasRight(data, board, 'read', user)) return noAccessPage;
  return page(
    { title: post.subject, look: boardStyles },
    html`<script type="application/json" id="start">
        ${toScriptJson({ post, part })}
      </script>
      <script>
        ${getPageScript('boardPage/frame')};
      </script>`,
  );
}

function slideshowPage(data: Data, request: ServiceRequest) {
  const { namespace = '', name = '' } = request.params;
  const board = findBoard(data, namespace, name);
  const user = getSignedInUser(data, request);
  if (!board || !hasRight(data, board, 'read', user)) return noAccessPage;
  // With post=42 this is 42. Without the parameter it is 0, because Number(null) is 0.
  const expandedPostId = Number(request.query.get('post'));
  // The expanded post comes after the spread, so it wins over a field of the same name in the page
  // state.
  const start = { board: { ...getBoardPageState(data, board, user), expandedPostId } };
  return page(
    { title: board.settings.title, look: boardStyles },
    html`<main class="slideshow">
        <article id="slide" tabindex="0"></article>
        <nav id="controls"></nav>
      </main>
      <script type="application/json" id="start">
        ${toScriptJson(start)}
      </script>
      <script>
        ${getPageScript('boardPage/slideshow')};
      </script>`,
  );
}

/**
 * Each text is both the label of a button and the value that the form sends.
 */
const reasons = ['It is unkind', 'It is not safe', 'It belongs to somebody else', 'Something else'];

/**
 * The reason buttons submit the form, and event.submitter tells which one was pressed. Cancel has
 * the type button, so it only sends the close message. The report goes to the page's own path, so
 * GET and POST must share it. A failed request becomes false instead of an exception, so the app
 * receives a result either way. Outside the app there is no message center, and the optional call
 * then does nothing.
 */
const reportPage = page(
  { title: 'Report' },
  html`<main>
    <h1>What is wrong?</h1>
    <form id="report">
      ${reasons.map(
        (reason) => html`<button class="row" name="reason" value="${reason}">${reason}</button>`,
      )}
      <button type="button" id="close">Cancel</button>
    </form>
    <script>
      const tell = (message) => window.__androidAppMsgCenter?.postMessage(JSON.stringify(message));
      document.getElementById('close').onclick = () =>
        tell({ message_type: 'close_surface_abuse_report_panel' });
      document.getElementById('report').onsubmit = async (event) => {
        event.preventDefault();
        const body = JSON.stringify({ reason: event.submitter.value });
        const headers = { 'content-type': 'application/json' };
        const sent = fetch(location.pathname, { method: 'POST', headers, body });
        const success = await sent.then(
          ({ ok }) => ok,
          () => false,
        );
        tell({ message_type: 'surface_abuse_report_result', success });
      };
    </script>
  </main>`,
);

/** Serves the web pages for a post's content, a board's slideshow, and reporting a board or post. */
export function postPageRoutes(router: Router, data: Data) {
  // The part is passed on to the page script as it stands in the path. It plays no role in finding
  // the post or in the access check.
  router.get('/{namespace}/{name}/frames/{part}/{id}', (request) => postFrame(data, request));
  router.get('/{namespace}/{name}/slideshow', (request) => slideshowPage(data, request));
  // The empty suffix serves reports about a board, and the other one serves reports about a post.
  // The POST handler replies with an empty object and does not read the reason.
  for (const path of ['', '/post/{id}']) {
    router.get(`/corkels/{key}/frames/abuse_report${path}`, () => reportPage);
    router.post(`/corkels/{key}/frames/abuse_report${path}`, () => ({}));
  }
}
