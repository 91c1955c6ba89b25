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

/** The rights in rising order, with the bit that stands for each on the wire. */
export const rightBits: Record<Right, number> = {
  none: 0,
  read: 1,
  write: 2,
  edit: 4,
  administer: 8,
};

const higher = (a: Right, b: Right): Right => (rightBits[a] > rightBits[b] ? a : b);

/** What everybody may do who belongs to the circle that the board's privacy names. */
function visitorRight(data: Data, { access, tenantId, libraryId }: Board, person?: Person): Right {
  const isMember = data.memberships.some(
    (membership) => membership.libraryId === libraryId && membership.userId === person?.id,
  );
  const isInside = {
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
  return isInside ? access.right : 'none';
}

export const collaboratorRight = ({ access }: Board, person?: Person): Right =>
  access.collaborators.find(({ userId }) => userId !== undefined && userId === person?.id)?.right ??
  'none';

function rightOn(data: Data, board: Board, person?: Person): Right {
  if (person?.id === board.ownerId) return 'administer';
  return higher(visitorRight(data, board, person), collaboratorRight(board, person));
}

export const may = (data: Data, board: Board, right: Right, person?: Person) =>
  rightBits[rightOn(data, board, person)] >= rightBits[right];

/** Whether an editor has to let the posts of this person through. Nobody here looks for bad words, as "auto" would. */
export function needsApproval(data: Data, board: Board, person?: Person): boolean {
  const { content_moderation: moderation } = board.settings;
  const isMeant =
    moderation === 'all' || (moderation === 'students_only' && person?.role === 'student');
  return isMeant && !may(data, board, 'edit', person);
}

/** Posts that wait for a date or for an approval are there for their authors and the board's editors. */
export const isWaiting = ({ content }: Post) =>
  !content.published || Date.parse(content.scheduled_at ?? '') > Date.now();

export const maySee = (data: Data, board: Board, post: Post, person?: Person) =>
  !isWaiting(post) || post.authorId === person?.id || may(data, board, 'edit', person);

/** The board that a request names, when its sender has this right on it. */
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
