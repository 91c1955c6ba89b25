/*
 * Turns a post, a board's slideshow or a report form into a full HTML page. Both board pages
 * follow the same path: find the board, see who asks, compute the board state for that person,
 * check the read right, then embed the state as JSON with a program after it. The JSON element
 * must stay in front of the program, because an inline script runs as soon as the parser reaches
 * it. The report form is the same for everybody and reports its outcome through the app's message
 * center.
 */
import { may, signedInPerson } from '../access';
import type { Data } from '../data/data';
import { card, html, page } from '../html';
import { asJson, boardLook, programOf } from '../page_program';
import { boardPageState } from '../records/board_page';
import { findBoard } from '../records/boards';
import type { Router, ServiceRequest } from '../router';

/**
 * One page covers both what does not exist and what the person may not read, so the reply does not
 * reveal that a hidden board or post exists.
 */
const notHere = card({ title: 'Not found', status: 404 }, html`<h1>This is not here for you</h1>`);

/** A post's text or attachment alone, for the app's own view of the post. */
function postFrame(data: Data, request: ServiceRequest) {
  const { namespace = '', name = '', part, id } = request.params;
  // The address alone tells who asks: a private frame shares no session with other pages.
  const pageToken = request.query.get('access_token') ?? undefined;
  // pageToken is set on a copy, so the original request stays unchanged. If the address has no
  // token, the copy holds undefined, whatever the request held before.
  const person = signedInPerson(data, { ...request, pageToken });
  const board = findBoard(data, namespace, name);
  // The ID in the path is text, so it is converted before the strict comparison: "42" finds post
  // 42, and "abc" becomes NaN and finds none. Posts come from the state for this person, not from
  // all stored posts.
  const post =
    board && boardPageState(data, board, person).posts.find((one) => one.id === Number(id));
  // The check for a post must stay first. It also covers a missing board, which may could
  // otherwise receive.
  if (!post || !may(data, board, 'read', person)) return notHere;
  return page(
    { title: post.subject, look: boardLook },
    html`<script type="application/json" id="start">
        ${asJson({ post, part })}
      </script>
      <script>
        ${programOf('board_page/frame')};
      </script>`,
  );
}

/** A board's posts, one after the other. */
function slideshow(data: Data, request: ServiceRequest) {
  const { namespace = '', name = '' } = request.params;
  const board = findBoard(data, namespace, name);
  const person = signedInPerson(data, request);
  // The right is checked before the board state is computed, so a refused request does not do that
  // work.
  if (!board || !may(data, board, 'read', person)) return notHere;
  // Number(null) is 0, so an address without a post parameter gives 0 and not NaN.
  const expandedPostId = Number(request.query.get('post'));
  // Spreading makes a new object, so the computed state itself is not changed by the added field.
  const start = { board: { ...boardPageState(data, board, person), expandedPostId } };
  return page(
    { title: board.settings.title, look: boardLook },
    html`<main class="slideshow">
        <article id="slide" tabindex="0"></article>
        <nav id="controls"></nav>
      </main>
      <script type="application/json" id="start">
        ${asJson(start)}
      </script>
      <script>
        ${programOf('board_page/slideshow')};
      </script>`,
  );
}

/**
 * The form below creates one button per entry, so a new reason needs no other change. The chosen
 * text itself is sent as the reason.
 */
const reasons = ['It is unkind', 'It is not safe', 'It belongs to somebody else', 'Something else'];

/** Tells the school about a board or a post. The app closes the page when it has an outcome. */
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

/** The pages that the app opens over a board for one of its posts. */
export function postPageRoutes(router: Router, data: Data) {
  // The frame and slideshow pages are built anew for each request, because they depend on the
  // person and on the current posts.
  router.get('/{namespace}/{name}/frames/{part}/{id}', (request) => postFrame(data, request));
  router.get('/{namespace}/{name}/slideshow', (request) => slideshow(data, request));
  // Both paths are registered for GET and POST, because the form sends its report to the path it
  // was loaded from. The reply to POST is an empty object, and the page looks only at whether the
  // request succeeded.
  for (const path of ['', '/post/{id}']) {
    router.get(`/corkels/{key}/frames/abuse_report${path}`, () => reportPage);
    router.post(`/corkels/{key}/frames/abuse_report${path}`, () => ({}));
  }
}
