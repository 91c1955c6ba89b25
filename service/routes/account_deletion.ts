/*
 * Serves the deletion of an account in two steps: a page that asks for confirmation, and a route
 * that receives its form. The second step first settles who the person is, then checks the tick,
 * and only then changes `data`. It removes the person's own boards and records but keeps the
 * person object under an anonymous name, because posts elsewhere may still carry its ID.
 */
import { requirePerson, signedInPerson } from '../access';
import { throughGateway } from '../addresses';
import { type Data, findPerson } from '../data/data';
import type { Person } from '../data/people';
import { card, html } from '../html';
import type { Router, ServiceRequest } from '../router';
import { removeBoard } from './boards';

/** Whoever is signed in only confirms. In a browser of their own people first say who they are. */
function confirmationPage(data: Data, request: ServiceRequest, wrong?: string) {
  const person = signedInPerson(data, request);
  // Needed only if nobody is signed in. The delete route passes `email` to `findPerson`, which is
  // why the field also asks for a username.
  const login = html`<label for="email">Email or username</label>
    <input id="email" name="email" autocomplete="username" required />
    <label for="password">Password</label>
    <input id="password" name="password" type="password" required />`;
  // The same page serves the first visit with status 200 and a refused attempt with status 422,
  // where `wrong` holds the reason.
  return card(
    { title: 'Delete account', status: wrong ? 422 : 200 },
    html`<h1>Delete ${person ? person.name : 'your account'}</h1>
      <p class="soft">All corkels of this account go with it. Nobody can bring them back.</p>
      <form
        method="post"
        action="${throughGateway(`https://${request.host}/delete-account/delete`)}"
      >
        ${!person && login}
        <label class="row">
          <input type="checkbox" name="agreed" style="width: 24px; min-height: 24px" />
          I want to delete my account for good
        </label>
        ${wrong && html`<p role="alert">${wrong}</p>`}
        <button>Delete account</button>
      </form>
      <a href="${throughGateway(`https://${request.host}/dashboard/settings/delete`)}">Cancel</a>`,
  );
}

/** What others have a part in stays, by nobody. All else is gone. */
function removePerson(data: Data, person: Person) {
  const { id } = person;
  // The boards are collected before the first removal, so changes that `removeBoard` makes to
  // `data.boards` can't make the loop skip one.
  for (const board of data.boards.filter(({ ownerId }) => ownerId === id)) {
    removeBoard(data, board.id);
  }
  const isOthers = ({ userId }: { userId: number }) => userId !== id;
  data.memberships = data.memberships.filter(isOthers);
  data.boardFollows = data.boardFollows.filter(isOthers);
  data.folders = data.folders.filter(isOthers);
  data.bookmarks = data.bookmarks.filter(isOthers);
  data.visits = data.visits.filter(isOthers);
  // These are records with a `userId`, whereas `data.tokens` below maps each token to a person's
  // ID and is changed entry by entry.
  data.deviceTokens = data.deviceTokens.filter(isOthers);
  data.drafts = data.drafts.filter(({ authorId }) => authorId !== id);
  // Drops the follows in both directions: those by this person and those of this person.
  data.follows = data.follows.filter((one) => isOthers(one) && one.followedId !== id);
  // Collaborators are stored inside each board, so the boards of other people must be searched as
  // well.
  for (const { access } of data.boards)
    access.collaborators = access.collaborators.filter((one) => one.userId !== id);
  for (const [token, userId] of data.tokens) if (userId === id) data.tokens.delete(token);

  // Two deleted people never share a username, as long as their IDs differ: 7 becomes `deleted_7`.
  const nobody = { name: 'Anonymous', username: `deleted_${id}`, email: '', roads: [], bio: null };
  // Overwrites the fields in place and leaves the others, such as the ID, as they are.
  Object.assign(person, nobody, { password: undefined, avatar: undefined, face: undefined });
}

export function accountDeletionRoutes(router: Router, data: Data) {
  router.post('/delete-account/manifest.json', (request) => {
    requirePerson(data, request);
    return { confirmation_url: `https://${request.host}/delete-account/confirm` };
  });
  for (const path of ['/delete-account/confirm', '/dashboard/settings/delete']) {
    router.get(path, (request) => confirmationPage(data, request));
  }
  router.post('/delete-account/delete', (request) => {
    const { email, password, agreed } = request.body ?? {};
    const known = findPerson(data, email);
    // An account without a password can't be proven this way. Comparing alone would accept it when
    // the form has no password either.
    const isProven = known?.password !== undefined && known.password === password;
    // The password counts only if nobody is signed in, so the form can't switch a signed-in person
    // to another account.
    const person = signedInPerson(data, request) ?? (isProven ? known : undefined);
    if (!person) {
      return confirmationPage(data, request, 'That email and password do not match.');
    }
    // Comes after the identity check, so a form with both mistakes reports the login first.
    if (!agreed) return confirmationPage(data, request, 'Please tick the box first.');
    removePerson(data, person);
    return card({ title: 'Deleted' }, html`<h1>Your account is deleted</h1>`);
  });
}
