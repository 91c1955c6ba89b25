/*
 * Decides what someone sees at an address they can't simply open: a person's profile, a redirect
 * to an organisation's login, or a page saying that the board is closed. The functions pass the
 * same data and request along, and each looks up the signed-in person itself. Locked boards close
 * a loop: closedBoard shows the form, the POST route takes it, and openWithPassword either returns
 * to closedBoard or replies with a token for the app.
 */
import { may, signedInPerson } from '../access';
import { throughGateway } from '../addresses';
import type { Board } from '../data/boards';
import { addPerson, type Data, issueToken, secret } from '../data/data';
import type { Person } from '../data/people';
import { card, html, page, tellApp } from '../html';
import { addressOf, findBoard, ownerOf } from '../records/boards';
import { avatarOf, hostOf } from '../records/people';
import { redirect, type Reply } from '../replies';
import type { Router, ServiceRequest } from '../router';

const linkTo = ({ host }: ServiceRequest, path: string, text: string) =>
  html`<a class="row" href="${throughGateway(`https://${host}${path}`)}">${text}</a>`;

/** The page of a person, or of a board that is closed to whoever asks. */
export function visitorPage(data: Data, request: ServiceRequest): Reply | undefined {
  const [namespace = '', name, ...rest] = request.path.split('/').filter(Boolean);
  // One path segment means a person and two or more mean a board. The username has to match
  // exactly, including its case, and an unknown one returns undefined.
  if (!name) {
    const person = data.people.find(({ username }) => username === namespace);
    return person && profilePage(data, request, person);
  }
  const board = findBoard(data, namespace, name);
  const person = signedInPerson(data, request);
  // The access check needs the person, who may be undefined for a visitor, so both lookups come
  // first. Past this line the board exists and is closed to this person.
  if (!board || may(data, board, 'read', person)) return undefined;
  // An organisation shows strangers nothing but its sign-in.
  if (board.tenantId !== 1 && person?.tenantId !== board.tenantId) {
    return redirect(`https://${hostOf(data, board.tenantId)}/auth/login`);
  }
  return rest.join('/') === '_/request_confirmed'
    ? card(
        { title: 'Request access' },
        html`<h1>${ownerOf(data, board).name} has your request</h1>`,
      )
    : closedBoard(data, request, board);
}

function profilePage(data: Data, request: ServiceRequest, person: Person) {
  // All three conditions have to hold: owned by this person, not archived and public.
  const boards = data.boards.filter(
    ({ ownerId, archivedAt, access }) =>
      ownerId === person.id && !archivedAt && access.privacyType === 'public',
  );
  return page(
    { title: person.name },
    html`<main>
      <div class="row">
        <img src="${throughGateway(avatarOf(person))}" alt="" />
        <h1>${person.name}</h1>
      </div>
      <p class="soft">${person.bio}</p>
      ${boards.map((board) => linkTo(request, `/${addressOf(data, board)}`, board.settings.title))}
    </main>`,
  );
}

/**
 * Called without the last argument when someone opens the board, and with it after a failed
 * password, which adds an alert to the form.
 */
function closedBoard(data: Data, request: ServiceRequest, board: Board, wrong?: string) {
  const address = `/${addressOf(data, board)}`;
  const isLocked = board.access.privacyType === 'password_protected';
  // Signed-in people can ask for access or switch accounts, and others can log in or sign up. For
  // a locked board the first entry is false instead of a link.
  const ways = signedInPerson(data, request)
    ? [
        !isLocked && linkTo(request, `${address}/_/request_confirmed`, 'Request access'),
        linkTo(request, '/auth/switch', 'Use another account'),
      ]
    : [linkTo(request, '/auth/login', 'Log in'), linkTo(request, '/auth/signup', 'Sign up')];
  const passwordForm = html`<form
    method="post"
    action="${throughGateway(`https://${request.host}${address}`)}"
  >
    <label for="password">Password</label>
    <input id="password" name="password" type="password" required />
    ${wrong && html`<p role="alert">${wrong}</p>`}
    <button>Open</button>
  </form>`;
  // The status is 401 for private and locked boards alike, also when the form comes back after a
  // wrong password.
  return card(
    { title: 'Request access', status: 401 },
    html`<h1>This corkel is ${isLocked ? 'locked' : 'private'}</h1>
      <p class="soft">Made by ${ownerOf(data, board).name}</p>
      ${isLocked && passwordForm} ${ways}`,
  );
}

/** Whoever knows the password becomes a member, and the page tells the app with which token. */
function openWithPassword(data: Data, request: ServiceRequest, board: Board) {
  // The right belongs to the board, not to the person: everyone who enters with the password gets
  // the same one.
  const { password, right } = board.access;
  if (request.body?.password !== password) {
    return closedBoard(data, request, board, 'That is not the password.');
  }
  const guest = { email: `${secret()}@guests.test`, name: 'Guest', tenantId: 1, roads: [] };
  // The right side runs only without a signed-in person, so someone with an account keeps it and
  // no guest is added.
  const person = signedInPerson(data, request) ?? addPerson(data, guest);
  // The entry is approved at once, with no request for the owner to answer. It is stored before
  // the token is issued, so the app holds a token whose person is already a collaborator.
  board.access.collaborators.push({ userId: person.id, right, status: 'approved' });
  return tellApp({
    message_type: 'post_surface_state',
    surface_state: { oauth_token: issueToken(data, person) },
  });
}

export function visitorPageRoutes(router: Router, data: Data) {
  router.post('/{namespace}/{name}', (request) => {
    const { namespace = '', name = '' } = request.params;
    const board = findBoard(data, namespace, name);
    // Only locked boards accept a password. For any other board, or none, the optional chaining
    // leads to the 404 page below.
    if (board?.access.privacyType === 'password_protected') {
      return openWithPassword(data, request, board);
    }
    return card({ title: 'Not found', status: 404 }, html`<h1>This page does not exist</h1>`);
  });
}
