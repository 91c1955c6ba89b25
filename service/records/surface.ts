import { createHmac } from 'node:crypto';
import { rootHost } from '../configuration';
import type { Board, Draft } from '../data/boards';
import { type Data, createSecret } from '../data/data';
import type { User } from '../data/users';
import { hasRight } from '../access';
import { boardPathOf, boardRecord } from './boards';
import { tenantHostOf, sessionRecord } from './users';

const guest: User = {
  id: 0,
  name: 'Guest',
  username: '',
  email: '',
  signInMethods: [],
  tenantId: 1,
  role: 'member',
  isTeacher: false,
  lang: null,
  bio: null,
  createdAt: '2024-01-01T00:00:00.000Z',
};

const guestRecord = (data: Data) => ({
  ...sessionRecord(data, guest),
  username: null,
  email: null,
  role: null,
  registered_at: null,
});

function libraryRecord(data: Data, { libraryId }: Board) {
  const library = data.libraries.find(({ id }) => id === libraryId);
  if (!library) return {};
  return {
    libraryType: library.type,
    name: library.name,
    slug: library.slug,
    walls_used: data.boards.filter((board) => board.libraryId === libraryId).length,
    makers_count: data.memberships.filter((one) => one.libraryId === libraryId).length,
    dashboard_url: `https://${tenantHostOf(data, library.tenantId)}/dashboard/${library.slug}`,
  };
}

function followsOf(data: Data, { id }: Board, user?: User) {
  const follows = data.boardFollows.filter(({ boardId }) => boardId === id);
  const own = follows.find(({ userId }) => userId === user?.id);
  return {
    wall_follows_count: follows.filter((one) => one.follows).length,
    wall_follow_id: own?.id ?? null,
    current_user_follows_wall: own?.follows ?? false,
  };
}

/**
 * Returns a token for the board's realtime channel. The client receives every message sent after this call, even if it
 * connects later.
 */
export function createChannelToken(data: Data, { id: boardId }: Board, user?: User) {
  const token = createSecret();
  data.channelTokens.set(token, { boardId, userId: user?.id, number: data.messages.length });
  return token;
}

/** Returns the data that the app needs to open a board for this user. */
export const getStartingState = (data: Data, board: Board, user?: User) => ({
  user: user ? sessionRecord(data, user) : guestRecord(data),
  wall: boardRecord(data, board, user),
  wall_follows: followsOf(data, board, user),
  library: libraryRecord(data, board),
  isUsedInEducationalContext: user?.isTeacher ?? false,
  xFilterProfanitySetting: true,
  vorlinToken: createChannelToken(data, board, user),
  canIWrite: hasRight(data, board, 'write', user),
  constants: {
    sectionableLayouts: ['stream', 'grid', 'matrix', 'shelf'],
    newPostLocationConfigurableLayouts: ['stream', 'grid', 'matrix', 'shelf'],
  },
});

const signingKey = createSecret();
const hour = 3_600_000;

const signatureOf = (board: Board, userId: number, until: number) =>
  createHmac('sha256', signingKey).update(`${board.id} ${userId} ${until}`).digest('hex');

/**
 * Returns a signed URL for a board's starting state. The URL identifies the user, so the request needs no access token.
 */
export function getStartingStateUrl(data: Data, board: Board, user?: User): string {
  const userId = user?.id ?? 0;
  // Round the time to the hour so that the URL doesn't change with each request.
  const until = (Math.floor(Date.now() / hour) + 2) * hour;
  const key = signatureOf(board, userId, until);
  const address = `https://${rootHost}/api/1/corkel-starting-state/${boardPathOf(data, board)}`;
  return `${address}?reader=${userId}&until=${until}&key=${key}`;
}

/** Returns the user that a signed URL identifies. Undefined if the URL has expired or was modified. */
export function findUserBySignature(data: Data, board: Board, query: URLSearchParams) {
  const userId = Number(query.get('reader'));
  const until = Number(query.get('until'));
  const isValid = until > Date.now() && query.get('key') === signatureOf(board, userId, until);
  return isValid ? data.users.find(({ id }) => id === userId) : undefined;
}

export const draftRecord = ({ id, boardId, authorId, postId, content, ...draft }: Draft) => {
  const { published, scheduled_at, width, location_point: point, ...fields } = content;
  return {
    ...fields,
    id,
    wall_id: boardId,
    author_id: authorId,
    wish_id: postId,
    wish_content_id: null,
    location_point: 'latitude' in point ? point : null,
    created_at: draft.createdAt,
    updated_at: draft.updatedAt,
  };
};
