/*
 * Builds the HTML that visitors get for a profile or for a board they can't read, and handles the
 * password form of locked boards. A GET goes through visitorPage, which returns undefined when it
 * has no page to offer. The closed page holds a form that posts to the board's own address, where
 * the POST route checks the password. A wrong one leads back to the closed page with a message,
 * and the right one adds a collaborator and issues a token.
 */
import { hasRight, getSignedInUser } from '../access';
import { throughGateway } from '../gatewayUrls';
import type { Board } from '../data/boards';
import { addUser, type Data, issueToken, createSecret } from '../data/data';
import type { User } from '../data/users';
import { cardPage, html, linkTo, page, appResultPage } from '../html';
import { boardPathOf, findBoard, ownerOf } from '../records/boards';
import { avatarOf, tenantHostOf } from '../records/users';
import { redirect, type Reply } from '../replies';
import type { Router, ServiceRequest } from '../router';

/** Returns a user's profile page, or the page that users see instead of a board that they can't read. */
export function visitorPage(data: Data, request: ServiceRequest): Reply | undefined {
  // Empty pieces from leading or doubled slashes are dropped. "/ada/volcanoes/_/request_confirmed"
  // gives "ada", "volcanoes" and a rest of two pieces, while "/" gives an empty namespace and no
  // name.
  const [namespace = '', name, ...rest] = request.path.split('/').filter(Boolean);
  if (!name) {
    const user = data.users.find(({ username }) => username === namespace);
    return user && profilePage(data, request, user);
  }
  const board = findBoard(data, namespace, name);
  const user = getSignedInUser(data, request);
  // Undefined covers both an unknown board and a readable one, so the caller can't tell them apart
  // from this result. The check comes before the tenant check, so an outsider who has the right to
  // read isn't sent to the login page.
  if (!board || hasRight(data, board, 'read', user)) return undefined;
  // Users from outside an organisation see only its login page.
  if (board.tenantId !== 1 && user?.tenantId !== board.tenantId) {
    return redirect(`https://${tenantHostOf(data, board.tenantId)}/auth/login`);
  }
  // The "Request access" link of the closed page leads to this address. It is reached only while
  // the user still can't read the board.
  return rest.join('/') === '_/request_confirmed'
    ? cardPage(
        { title: 'Request access' },
        html`<h1>${ownerOf(data, board).name} has your request</h1>`,
      )
    : closedBoardPage(data, request, board);
}

function profilePage(data: Data, request: ServiceRequest, user: User) {
  // Lists what anyone may know about: a board that is archived, or has any privacy type other than
  // public, stays off the page even when its owner looks.
  const boards = data.boards.filter(
    ({ ownerId, archivedAt, access }) =>
      ownerId === user.id && !archivedAt && access.privacyType === 'public',
  );
  return page(
    { title: user.name },
    html`<main>
      <div class="row">
        <img src="${throughGateway(avatarOf(user))}" alt="" />
        <h1>${user.name}</h1>
      </div>
      <p class="soft">${user.bio}</p>
      ${boards.map((board) => linkTo(request, `/${boardPathOf(data, board)}`, board.settings.title))}
    </main>`,
  );
}

function closedBoardPage(data: Data, request: ServiceRequest, board: Board, error?: string) {
  const address = `/${boardPathOf(data, board)}`;
  // This flag decides the heading, whether the form appears, and whether access can be requested.
  // A locked board offers the password instead of a request.
  const isLocked = board.access.privacyType === 'password_protected';
  const links = getSignedInUser(data, request)
    ? [
        !isLocked && linkTo(request, `${address}/_/request_confirmed`, 'Request access'),
        linkTo(request, '/auth/switch', 'Use another account'),
      ]
    : [linkTo(request, '/auth/login', 'Log in'), linkTo(request, '/auth/signup', 'Sign up')];
  // The form is built for every closed board but inserted only for locked ones. Its action is the
  // board's address on the host of this request, which the POST route below answers.
  const passwordForm = html`<form
    method="post"
    action="${throughGateway(`https://${request.host}${address}`)}"
  >
    <label for="password">Password</label>
    <input id="password" name="password" type="password" required />
    ${error && html`<p role="alert">${error}</p>`}
    <button>Open</button>
  </form>`;
  return cardPage(
    { title: 'Request access', status: 401 },
    html`<h1>This corkel is ${isLocked ? 'locked' : 'private'}</h1>
      <p class="soft">Made by ${ownerOf(data, board).name}</p>
      ${isLocked && passwordForm} ${links}`,
  );
}

/**
 * If the password is correct, gives the user access to the board and sends an access token to the app. If the user
 * isn't signed in, creates a guest account for them.
 */
function openWithPassword(data: Data, request: ServiceRequest, board: Board) {
  const { password, right } = board.access;
  // This check comes before any change, so a wrong password creates no guest, collaborator or
  // token.
  if (request.body?.password !== password) {
    return closedBoardPage(data, request, board, 'That is not the password.');
  }
  // The guest belongs to tenant 1 even if the board is in another tenant, and has no way to sign
  // in later.
  const guest = {
    email: `${createSecret()}@guests.test`,
    name: 'Guest',
    tenantId: 1,
    signInMethods: [],
  };
  // A guest is added only if nobody is signed in. Otherwise the existing account gets the right
  // that the board grants with its password.
  const user = getSignedInUser(data, request) ?? addUser(data, guest);
  board.access.collaborators.push({ userId: user.id, right, status: 'approved' });
  return appResultPage({
    message_type: 'post_surface_state',
    surface_state: { oauth_token: issueToken(data, user) },
  });
}

export function visitorPageRoutes(router: Router, data: Data) {
  router.post('/{namespace}/{name}', (request) => {
    const { namespace = '', name = '' } = request.params;
    const board = findBoard(data, namespace, name);
    // A missing board and one without a password get the same 404 page, so the reply doesn't
    // reveal which of them exists.
    if (board?.access.privacyType === 'password_protected') {
      return openWithPassword(data, request, board);
    }
    return cardPage({ title: 'Not found', status: 404 }, html`<h1>This page does not exist</h1>`);
  });
}
