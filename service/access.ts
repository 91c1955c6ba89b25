import type { Data } from './data/data';
import type { Board, Post, Right } from './data/boards';
import type { Person } from './data/people';
import { Refusal } from './replies';
import type { ServiceRequest } from './router';

export function signedInPerson(data: Data, { headers, pageToken }: ServiceRequest) {
  const [, token = pageToken] = /^Bearer (.+)$/.exec(headers.authorization ?? '') ?? [];
  const id = token && data.tokens.get(token);
  return data.people.find((person) => person.id === id);
}

export function requirePerson(data: Data, request: ServiceRequest): Person {
  const person = signedInPerson(data, request);
  if (!person) throw new Refusal(401, { error: 'You need to log in first.' });
  return person;
}

/** The rights in ascending order, with the numbers that represent them in the service's replies. */
export const rightBits: Record<Right, number> = {
  none: 0,
  read: 1,
  write: 2,
  edit: 4,
  administer: 8,
};

const higher = (a: Right, b: Right): Right => (rightBits[a] > rightBits[b] ? a : b);

/** Returns the right that the board's privacy setting gives to this user, or "none" if they can't open the board. */
function visitorRight(data: Data, { access, tenantId, libraryId }: Board, person?: Person): Right {
  const isMember = data.memberships.some(
    (membership) => membership.libraryId === libraryId && membership.userId === person?.id,
  );
  const isAdmitted = {
    private: false,
    password_protected: false,
    public: true,
    secret: true,
    logged_in_users_only: !!person,
    org_wide_listed: person?.tenantId === tenantId,
    org_wide_unlisted: person?.tenantId === tenantId,
    library_wide_listed: isMember,
    library_wide_unlisted: isMember,
  }[access.privacyType];
  return isAdmitted ? access.right : 'none';
}

export const collaboratorRight = ({ access }: Board, person?: Person): Right =>
  access.collaborators.find(({ userId }) => userId !== undefined && userId === person?.id)?.right ??
  'none';

function getBoardRight(data: Data, board: Board, person?: Person): Right {
  if (person?.id === board.ownerId) return 'administer';
  return higher(visitorRight(data, board, person), collaboratorRight(board, person));
}

export const may = (data: Data, board: Board, right: Right, person?: Person) =>
  rightBits[getBoardRight(data, board, person)] >= rightBits[right];

/**
 * Whether an editor must approve this user's posts. The setting "auto" never requires approval here, because this
 * service has no profanity check.
 */
export function needsApproval(data: Data, board: Board, person?: Person): boolean {
  const { content_moderation: moderation } = board.settings;
  const isModerated =
    moderation === 'all' || (moderation === 'students_only' && person?.role === 'student');
  return isModerated && !may(data, board, 'edit', person);
}

/**
 * Whether a post is scheduled for later or needs approval. Only its author and the board's editors can see such a post.
 */
export const isAwaitingPublication = ({ content }: Post) =>
  !content.published || Date.parse(content.scheduled_at ?? '') > Date.now();

export const maySee = (data: Data, board: Board, post: Post, person?: Person) =>
  !isAwaitingPublication(post) || post.authorId === person?.id || may(data, board, 'edit', person);

/** Refuses the request if the board doesn't exist, or if the user doesn't have the right. */
export function requireBoard(
  data: Data,
  request: ServiceRequest,
  id: unknown,
  right: Right,
): Board {
  const board = data.boards.find((one) => one.id === Number(id));
  if (!board) throw notFound('This corkel does not exist.');
  if (!may(data, board, right, signedInPerson(data, request))) {
    throw forbidden('You do not have permission to do this.');
  }
  return board;
}

type Problem = { status: string; title: string; detail: string };

const refusal = (problem: Problem) =>
  new Refusal(Number(problem.status), { error: problem.detail, errors: [problem] });

export const notFound = (detail: string) => refusal({ status: '404', title: 'Not found', detail });
export const forbidden = (detail: string) => refusal({ status: '403', title: 'Forbidden', detail });
export const invalid = (detail: string) => refusal({ status: '422', title: 'Invalid', detail });
