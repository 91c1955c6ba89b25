/*
 * Lets users delete their own account. The manifest route hands out the address of the
 * confirmation page, whose form posts to the delete route, and that route either shows the page
 * again with an error or changes the shared `data` and shows a closing page. The user object
 * itself stays in `data.users` without its identity, so the author IDs of remaining posts still
 * lead to a user.
 */
import { requireUser, getSignedInUser } from '../access';
import { throughGateway } from '../gatewayUrls';
import { type Data, findUser } from '../data/data';
import type { User } from '../data/users';
import { cardPage, html } from '../html';
import type { Router, ServiceRequest } from '../router';
import { removeBoard } from './boards';

/**
 * Returns the page on which users confirm the deletion. If they aren't signed in, for example in an external browser,
 * they must also enter their email and password.
 */
function confirmationPage(data: Data, request: ServiceRequest, error?: string) {
  const user = getSignedInUser(data, request);
  // The form contains these fields only if nobody is signed in. Their names must match those that
  // the delete route reads from the body.
  const login = html`<label for="email">Email or username</label>
    <input id="email" name="email" autocomplete="username" required />
    <label for="password">Password</label>
    <input id="password" name="password" type="password" required />`;
  return cardPage(
    { title: 'Delete account', status: error ? 422 : 200 },
    html`<h1>Delete ${user ? user.name : 'your account'}</h1>
      <p class="soft">All corkels of this account go with it. Nobody can bring them back.</p>
      <form
        method="post"
        action="${throughGateway(`https://${request.host}/delete-account/delete`)}"
      >
        ${!user && login}
        <label class="row">
          <input type="checkbox" name="agreed" style="width: 24px; min-height: 24px" />
          I want to delete my account for good
        </label>
        ${error && html`<p role="alert">${error}</p>`}
        <button>Delete account</button>
      </form>
      <a href="${throughGateway(`https://${request.host}/dashboard/settings/delete`)}">Cancel</a>`,
  );
}

/** Deletes a user's account and boards. Their posts and comments on other boards stay, but become anonymous. */
function deleteAccount(data: Data, user: User) {
  const { id } = user;
  // `filter` creates a new array, so the loop runs over a fixed list even if `removeBoard` changes
  // `data.boards`.
  for (const board of data.boards.filter(({ ownerId }) => ownerId === id)) {
    removeBoard(data, board.id);
  }
  // Fits every list whose records name their user in `userId`. Drafts use `authorId` and need
  // their own test.
  const belongsToOther = ({ userId }: { userId: number }) => userId !== id;
  data.memberships = data.memberships.filter(belongsToOther);
  data.boardFollows = data.boardFollows.filter(belongsToOther);
  data.folders = data.folders.filter(belongsToOther);
  data.bookmarks = data.bookmarks.filter(belongsToOther);
  data.visits = data.visits.filter(belongsToOther);
  data.drafts = data.drafts.filter(({ authorId }) => authorId !== id);
  // A follow has two ends, so it goes both when the user follows somebody and when somebody
  // follows the user.
  data.follows = data.follows.filter((one) => belongsToOther(one) && one.followedId !== id);
  for (const { access } of data.boards)
    access.collaborators = access.collaborators.filter((one) => one.userId !== id);
  // A map allows the deletion of the current entry during iteration, so this needs no copy.
  for (const [token, userId] of data.tokens) if (userId === id) data.tokens.delete(token);

  // The ID keeps the usernames of deleted accounts distinct: user 42 becomes `deleted_42`.
  const anonymous = {
    name: 'Anonymous',
    username: `deleted_${id}`,
    email: '',
    signInMethods: [],
    bio: null,
  };
  // Changes the existing object, so everything that refers to it sees the new values. Without a
  // password, the account can no longer pass the password check in the delete route.
  Object.assign(user, anonymous, { password: undefined, avatar: undefined, face: undefined });
}

export function accountDeletionRoutes(router: Router, data: Data) {
  router.post('/delete-account/manifest.json', (request) => {
    requireUser(data, request);
    return { confirmation_url: `https://${request.host}/delete-account/confirm` };
  });
  for (const path of ['/delete-account/confirm', '/dashboard/settings/delete']) {
    router.get(path, (request) => confirmationPage(data, request));
  }
  router.post('/delete-account/delete', (request) => {
    // An empty request has no body, so the fallback leaves all three values undefined.
    const { email, password, agreed } = request.body ?? {};
    const account = findUser(data, email);
    // Without the first test, an account that has no password would match a form that sends none,
    // because undefined equals undefined.
    const isPasswordCorrect = account?.password !== undefined && account.password === password;
    // A signed-in user takes precedence, whatever email and password the form contains.
    const user = getSignedInUser(data, request) ?? (isPasswordCorrect ? account : undefined);
    if (!user) {
      return confirmationPage(data, request, 'That email and password do not match.');
    }
    // Browsers leave an unticked checkbox out of the form, so `agreed` is then undefined.
    if (!agreed) return confirmationPage(data, request, 'Please tick the box first.');
    deleteAccount(data, user);
    return cardPage({ title: 'Deleted' }, html`<h1>Your account is deleted</h1>`);
  });
}
