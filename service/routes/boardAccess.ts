/*
 * Controls who can open and change a board. Handlers for a given board mostly start with
 * `requireBoard` and the right that the action needs, then read or replace the `access` object of
 * the board in the shared `data`. Collaborators that a client sends pass through
 * `readCollaborator` before they are stored, and handlers that change access announce it over
 * `realtime` afterwards.
 */
import {
  invalid,
  hasRight,
  notFound,
  requireBoard,
  requireUser,
  rightBits,
  getSignedInUser,
} from '../access';
import { type Board, type Collaborator, privacyTypes, type PrivacyType } from '../data/boards';
import type { Data } from '../data/data';
import { isEmailAddress, type User } from '../data/users';
import type { Realtime } from '../realtime';
import { policyIdOf } from '../records/boards';
import { avatarOf } from '../records/users';
import type { Router, ServiceRequest } from '../router';
import { getBodyField } from '../requestValues';
import { announceBoard } from './boards';

/**
 * `isRegistered` distinguishes users from collaborators invited by email, whose record in
 * `accessSettings` has no such field.
 */
const memberRecord = (user: User) => ({
  type: 'user',
  id: user.id,
  name: user.name,
  username: user.username,
  email: user.email,
  avatar: avatarOf(user),
  isRegistered: true,
});

/**
 * Looks up the user's details on each call, so a changed name or picture shows at once. The result
 * includes the password, which the read route must remove for readers who aren't admins.
 */
function accessSettings(data: Data, { id, access }: Board) {
  const collaborators = access.collaborators.map(({ userId, email, right, status }) => {
    const user = data.users.find((one) => one.id === userId);
    return { ...(user ? memberRecord(user) : { email }), right, status };
  });
  const { privacyType, password, right } = access;
  const attributes = { wallId: id, privacyPolicyId: policyIdOf(id), privacyType, password, right };
  return { data: { attributes: { ...attributes, collaborators } } };
}

function readCollaborator(data: Data, board: Board, entry: any): Collaborator {
  // Also refuses a missing entry, which allows the lines below to read `entry.id` and
  // `entry.email` without a check.
  if (!(entry?.right in rightBits)) throw invalid('This permission does not exist.');
  const user = data.users.find(({ id, email }) => id === entry.id || email === entry.email);
  // Collaborators invited by email have no `userId`. Without the first test, they would match an
  // unknown user, because both IDs are undefined.
  const known = board.access.collaborators.find(({ userId }) => userId && userId === user?.id);
  const { right } = entry;
  // Keeps the status of an existing collaborator, so saving the settings again doesn't turn an
  // approved one back into an invited one.
  if (user) return { userId: user.id, right, status: known?.status ?? 'invited' };
  if (!isEmailAddress(entry.email ?? '')) throw invalid('This email is not valid.');
  return { email: entry.email, right, status: 'invited' };
}

function changeAccess(data: Data, realtime: Realtime, request: ServiceRequest) {
  const board = requireBoard(data, request, request.params.id, 'administer');
  const changes = request.body?.data?.attributes ?? {};
  // Attributes that the request leaves out keep their present value. The defaults don't apply to
  // null, so `password: null` clears the password.
  const { privacyType = board.access.privacyType, right = board.access.right } = changes;
  const { password = board.access.password } = changes;
  if (!privacyTypes.includes(privacyType)) throw invalid('This privacy does not exist.');
  if (!(right in rightBits)) throw invalid('This permission does not exist.');
  // Checks the merged values: a board that already has a password can become password protected
  // without sending it again.
  if (privacyType === 'password_protected' && !password) throw invalid('Please set a password.');
  // A list in the request replaces the old one completely, so an empty list removes all
  // collaborators.
  const collaborators = changes.collaborators
    ? changes.collaborators.map((entry: unknown) => readCollaborator(data, board, entry))
    : board.access.collaborators;
  // Nothing is stored until every check above has passed, so a refused request leaves the board
  // unchanged.
  board.access = { privacyType, password, right, collaborators };
  announceBoard(data, realtime, board);
  return accessSettings(data, board);
}

function privacyOptions(board: Board) {
  // Offers the "org_wide" types only outside tenant 1 and the "library_wide" types only to boards
  // in a library. The other types are possible for every board.
  const isPossible = (name: PrivacyType) =>
    name.startsWith('org_wide')
      ? board.tenantId !== 1
      : !name.startsWith('library_wide') || board.libraryId !== null;
  return privacyTypes.filter(isPossible).map((name) => ({ name, canSet: true }));
}

export function boardAccessRoutes(router: Router, data: Data, realtime: Realtime) {
  router.get('/api/7/walls/{id}/access_settings', (request) => {
    const board = requireBoard(data, request, request.params.id, 'read');
    const settings = accessSettings(data, board);
    // Everyone who can read the board receives its access settings, but only admins receive the password.
    const isAdmin = hasRight(data, board, 'administer', getSignedInUser(data, request));
    // Changes only the reply, because `accessSettings` has copied the value into a new object.
    if (!isAdmin) settings.data.attributes.password = null;
    return settings;
  });
  router.patch('/api/7/walls/{id}/access_settings', (request) =>
    changeAccess(data, realtime, request),
  );
  router.get('/api/1/surface/walls/{id}/privacy_options', (request) => {
    const board = requireBoard(data, request, request.params.id, 'read');
    return { data: { attributes: { privacyOptions: privacyOptions(board) } } };
  });

  router.get('/api/7/walls/{id}/contributors', (request) => {
    const { id } = requireBoard(data, request, request.params.id, 'read');
    const authors = data.posts.filter(({ boardId }) => boardId === id);
    // The set lists each author once, in the order of their first posts in `data.posts`.
    return { contributorIds: [...new Set(authors.map(({ authorId }) => authorId))] };
  });
  router.get('/search/collaborators', (request) => {
    const { id: ownId, tenantId } = requireUser(data, request);
    const words = (request.query.get('q') ?? '').trim().toLowerCase();
    // Applies the limit after the search, so it counts matches. Without `q`, every other user of
    // the tenant matches and the first five are returned.
    return data.users
      .filter((user) => user.id !== ownId && user.tenantId === tenantId)
      .filter(({ name, username, email }) =>
        [name, username, email].some((text) => text.toLowerCase().includes(words)),
      )
      .slice(0, Number(request.query.get('limit') ?? 5))
      .map((user) => ({ ...memberRecord(user), permission: 'write', status: 'invited' }));
  });
  router.post('/api/1/wall_collaborators/create', (request) => {
    const { wall_id: boardId, user_id: id, right } = request.body ?? {};
    const board = requireBoard(data, request, boardId, 'edit');
    const added = readCollaborator(data, board, { id, right });
    // Removes an earlier entry of the same user first, so adding somebody twice changes their
    // right instead of listing them twice.
    const others = board.access.collaborators.filter(({ userId }) => userId !== id);
    // Replaces the status from `readCollaborator`: whoever is added here is approved at once,
    // unlike somebody new in the access settings.
    board.access.collaborators = [...others, { ...added, status: 'approved' }];
    announceBoard(data, realtime, board);
    return {};
  });
  router.post('/api/7/wall_collaborators/leave', (request) => {
    const user = requireUser(data, request);
    const boardId = getBodyField(request, 'wall_id', 'number');
    const board = data.boards.find(({ id }) => id === boardId);
    const others = board?.access.collaborators.filter(({ userId }) => userId !== user.id);
    // If the filter removed nobody, the lists are equally long and the user wasn't a collaborator.
    if (!board || others?.length === board.access.collaborators.length) {
      throw notFound('You are no member of this corkel.');
    }
    board.access.collaborators = others!;
    const payloadFor = () => ({ user_id: user.id });
    realtime.announce({ boardId, type: 'collaborator_left', payloadFor });
    return {};
  });
  router.post('/privacy_policies/{id}/reinvite', (request) => {
    // The address contains the ID of the privacy policy, so the board is found by computing the
    // policy ID of each board.
    const board = data.boards.find(({ id }) => policyIdOf(id) === Number(request.params.id));
    requireBoard(data, request, board?.id, 'administer');
    return {};
  });
}
