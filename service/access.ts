import type { Data } from './data/data';
import type { Board, Post, Right } from './data/boards';
import type { User } from './data/users';
import { Refusal } from './replies';
import type { ServiceRequest } from './router';

export function getSignedInUser(data: Data, { headers, pageToken }: ServiceRequest) {
  const [, token = pageToken] = /^Bearer (.+)$/.exec(headers.authorization ?? '') ?? [];
  const id = token && data.tokens.get(token);
  return data.users.find((user) => user.id === id);
}

export function requireUser(data: Data, request: ServiceRequest): User {
  const user = getSignedInUser(data, request);
  if (!user) throw new Refusal(401, { error: 'You need to log in first.' });
  return user;
}

/** The numbers that represent rights in the service's replies. Each right includes the ones above it in this list. */
export const rightBits: Record<Right, number> = {
  none: 0,
  read: 1,
  write: 2,
  edit: 4,
  administer: 8,
};

const getHigherRight = (a: Right, b: Right): Right => (rightBits[a] > rightBits[b] ? a : b);

/** Returns the right that the board's privacy setting gives to users who aren't collaborators. */
function getRightFromPrivacy(
  data: Data,
  { access, tenantId, libraryId }: Board,
  user?: User,
): Right {
  const isMember = data.memberships.some(
    (membership) => membership.libraryId === libraryId && membership.userId === user?.id,
  );
  const isAdmitted = {
    private: false,
    password_protected: false,
    public: true,
    secret: true,
    logged_in_users_only: !!user,
    org_wide_listed: user?.tenantId === tenantId,
    org_wide_unlisted: user?.tenantId === tenantId,
    library_wide_listed: isMember,
    library_wide_unlisted: isMember,
  }[access.privacyType];
  return isAdmitted ? access.right : 'none';
}

export const getCollaboratorRight = ({ access }: Board, user?: User): Right =>
  access.collaborators.find(({ userId }) => userId !== undefined && userId === user?.id)?.right ??
  'none';

function getBoardRight(data: Data, board: Board, user?: User): Right {
  if (user?.id === board.ownerId) return 'administer';
  return getHigherRight(getRightFromPrivacy(data, board, user), getCollaboratorRight(board, user));
}

export const hasRight = (data: Data, board: Board, right: Right, user?: User) =>
  rightBits[getBoardRight(data, board, user)] >= rightBits[right];

/**
 * Whether the user's posts on this board need approval. The "auto" setting requires it only for inappropriate posts,
 * which this service can't detect.
 */
export function needsApproval(data: Data, board: Board, user?: User): boolean {
  const { content_moderation: moderation } = board.settings;
  const isModerated =
    moderation === 'all' || (moderation === 'students_only' && user?.role === 'student');
  return isModerated && !hasRight(data, board, 'edit', user);
}

/** Whether a post is scheduled for later or still needs approval. */
export const isAwaitingPublication = ({ content }: Post) =>
  !content.published || Date.parse(content.scheduled_at ?? '') > Date.now();

export const canSeePost = (data: Data, board: Board, post: Post, user?: User) =>
  !isAwaitingPublication(post) || post.authorId === user?.id || hasRight(data, board, 'edit', user);

export function requireBoard(
  data: Data,
  request: ServiceRequest,
  id: unknown,
  right: Right,
): Board {
  const board = data.boards.find((one) => one.id === Number(id));
  if (!board) throw notFound('This corkel does not exist.');
  if (!hasRight(data, board, right, getSignedInUser(data, request))) {
    throw forbidden('You do not have permission to do this.');
  }
  return board;
}

const refusal = (status: number, title: string) => (detail: string) =>
  new Refusal(status, { error: detail, errors: [{ status: String(status), title, detail }] });

export const notFound = refusal(404, 'Not found');
export const forbidden = refusal(403, 'Forbidden');
export const invalid = refusal(422, 'Invalid');
