/*
 * Selects and sorts boards for the dashboard's lists, the search and the lists of a user's own or
 * portfolio boards. A dashboard request goes through `findBoards`, which filters, then sorts, and
 * returns a function that cuts out a page. Both versions of the API share it and differ only in
 * how they address pages. The search and the remaining lists start from `data.boards` directly and
 * return everything they find.
 */
import { invalid, hasRight, requireUser } from '../access';
import type { Board } from '../data/boards';
import type { Data } from '../data/data';
import type { User } from '../data/users';
import {
  boardPathOf,
  boardRecord,
  getLastVisit,
  searchResultRecord,
  dashboardBoardRecord,
} from '../records/boards';
import type { Router, ServiceRequest } from '../router';
import { getChoiceParam, getNumberParam } from '../requestValues';

type Condition = (board: Board) => boolean;

const isCollaborator = (user: User) => (board: Board) =>
  board.access.collaborators.some(({ userId }) => userId === user.id);

/**
 * `as const` keeps the exact names, from which `FilterName` is derived. `getChoiceParam` refuses
 * any name that isn't listed here.
 */
const filterNames = [
  'all',
  'bookmarks',
  'combined_recents',
  'combined_shared',
  'favorites',
  'made',
  'liked',
  'recents',
  'shared',
  'gallery',
  'combined_shared_user',
  'combined_shared_library',
  'contributed',
  'network',
  'private_walls',
  'profile',
  'archived',
  'writable_shared',
  'writable_liked',
  'writable_network',
  'writable_recents',
  'writable_combined_recents',
  'portfolio',
  'notifiable',
] as const;
type FilterName = (typeof filterNames)[number];

/**
 * Returns a function that checks whether a board belongs in one of the user's lists. The caller checks separately
 * whether the board is archived.
 */
function getFilterCondition(data: Data, user: User, filter: FilterName): Condition {
  const isOwn: Condition = ({ ownerId }) => ownerId === user.id;
  const isShared = isCollaborator(user);
  // Any recorded visit counts, however long ago it was.
  const isRecent: Condition = (board) => getLastVisit(data, board, user) !== null;
  // Without an argument, a bookmark in any folder counts. With null, only a bookmark outside all
  // folders does, which is what `favorites` and `liked` need.
  const isBookmarked = (folderId?: null) => (board: Board) =>
    data.bookmarks.some(
      (one) =>
        one.userId === user.id &&
        one.boardId === board.id &&
        (folderId === undefined || one.folderId === folderId),
    );
  const hasPost: Condition = ({ id }) =>
    data.posts.some(({ boardId, authorId }) => boardId === id && authorId === user.id);
  const isWritable: Condition = (board) => hasRight(data, board, 'write', user);
  // Following the owner isn't enough: the board must also be public.
  const isByFollowed: Condition = ({ ownerId, access }) =>
    access.privacyType === 'public' &&
    data.follows.some(({ userId, followedId }) => userId === user.id && followedId === ownerId);
  // Adds the right to write to another condition. It tests that condition first, so `hasRight`
  // runs only for boards that are in the list anyway.
  const writable =
    (condition: Condition): Condition =>
    (board) =>
      condition(board) && isWritable(board);
  // The type requires an entry for each filter name, so a new name can't be forgotten here. An
  // undefined entry leads to the error below.
  const filters: Record<FilterName, Condition | undefined> = {
    // These two lists also need the ID of the user or library that has shared the boards.
    combined_shared_user: undefined,
    combined_shared_library: undefined,
    // Unlike `made`, leaves out boards in a library: a user's board in library 3 appears under
    // `made` but not here.
    all: (board) => isOwn(board) && board.libraryId === null,
    made: isOwn,
    archived: isOwn,
    private_walls: (board) => isOwn(board) && board.access.privacyType === 'private',
    favorites: isBookmarked(null),
    bookmarks: isBookmarked(),
    recents: isRecent,
    combined_recents: isRecent,
    liked: isBookmarked(null),
    shared: isShared,
    combined_shared: isShared,
    network: isByFollowed,
    contributed: hasPost,
    gallery: ({ isInGallery }) => isInGallery,
    profile: (board) => isOwn(board) && board.access.privacyType === 'public',
    portfolio: isWritable,
    notifiable: (board) => isOwn(board) || isShared(board),
    writable_recents: writable(isRecent),
    writable_combined_recents: writable(isRecent),
    writable_liked: writable(isBookmarked(null)),
    writable_shared: writable(isShared),
    writable_network: writable(isByFollowed),
  };
  const condition = filters[filter];
  if (!condition) throw invalid(`"${filter}" needs somebody who shares.`);
  return condition;
}

function filterBoards(data: Data, request: ServiceRequest, reader: User): Board[] {
  // Read before the cases below, so an unknown filter is refused even where a folder or a sharer
  // decides the list.
  const filter = getChoiceParam(request, 'filter', filterNames) ?? 'all';
  // The variables and the parameter names correspond by position, so both lists must change
  // together. `targetUserId`, for example, becomes `sharerId`.
  const [folderId, libraryId, userId, sharerId, sharingLibraryId] = [
    'folderId',
    'libraryId',
    'userId',
    'targetUserId',
    'targetLibraryId',
  ].map((name) => getNumberParam(request, name));
  // Without `userId`, or with one that no user has, the list is the reader's own.
  const user = data.users.find(({ id }) => id === userId) ?? reader;

  // The first parameter that is present decides: folder, sharer, sharing library, library, and
  // otherwise the filter. A request with both a folder and a library therefore lists the folder.
  let condition: Condition;
  if (folderId !== undefined) {
    // Takes only the reader's own bookmarks, so the ID of somebody else's folder gives an empty
    // list.
    const folderBookmarks = data.bookmarks.filter(
      (one) => one.folderId === folderId && one.userId === reader.id,
    );
    condition = ({ id }) => folderBookmarks.some(({ boardId }) => boardId === id);
  } else if (sharerId !== undefined) {
    // Leaves out boards in libraries, which the next case lists by `targetLibraryId`.
    condition = (board) =>
      board.ownerId === sharerId && !board.libraryId && isCollaborator(reader)(board);
  } else if (sharingLibraryId !== undefined) {
    condition = (board) => board.libraryId === sharingLibraryId && isCollaborator(reader)(board);
  } else if (libraryId !== undefined) {
    // Doesn't depend on the board, so it is computed once. Readers who aren't members get an empty
    // list instead of an error.
    const isMember = data.memberships.some(
      (one) => one.libraryId === libraryId && one.userId === reader.id,
    );
    // Inside a library, `made` narrows the list to the reader's boards. Other filters don't narrow
    // it here.
    const isInFilter: Condition = ({ ownerId }) => filter !== 'made' || ownerId === reader.id;
    condition = (board) => isMember && board.libraryId === libraryId && isInFilter(board);
  } else {
    // For another user, list only the public boards on their profile. Their secret boards are only for users who have
    // the link.
    condition = getFilterCondition(data, user, user === reader ? filter : 'profile');
  }
  // These checks apply to all cases above. Archived boards appear only under `archived` and no
  // others appear there, and a bookmark or an earlier visit doesn't help if the reader may no
  // longer read the board.
  return data.boards.filter(
    (board) =>
      condition(board) &&
      (board.archivedAt !== null) === (filter === 'archived') &&
      hasRight(data, board, 'read', reader),
  );
}

const orderNames = ['title', '-updated_at', '-created_at', '-last_present_at'] as const;
type OrderName = (typeof orderNames)[number];

function sortBoards(data: Data, boards: Board[], order: OrderName, user: User): Board[] {
  // Compares `b` with `a` to put the latest first. The dates are compared as text, so they need a
  // format whose alphabetical order is also the order in time, such as ISO 8601.
  const newest = (date: (board: Board) => string) => (a: Board, b: Board) =>
    date(b).localeCompare(date(a));
  const orders: Record<OrderName, (a: Board, b: Board) => number> = {
    title: (a, b) => a.settings.title.localeCompare(b.settings.title),
    '-updated_at': newest(({ updatedAt }) => updatedAt),
    '-created_at': newest(({ createdAt }) => createdAt),
    '-last_present_at': newest((board) => getLastVisit(data, board, user) ?? ''),
  };
  // `sort` changes its array, and `search` and `getOwnBoards` show that callers pass various
  // lists, even `data.boards` itself. The copy preserves the order of the original.
  return [...boards].sort(orders[order]);
}

function findBoards(data: Data, request: ServiceRequest) {
  const user = requireUser(data, request);
  // Covers all four filters of this kind, from `recents` to `writable_combined_recents`, which
  // list the last visited board first by default.
  const isRecents = request.query.get('filter')?.endsWith('recents');
  const defaultOrder = isRecents ? '-last_present_at' : '-updated_at';
  const order = getChoiceParam(request, 'sort', orderNames) ?? defaultOrder;
  const boards = sortBoards(data, filterBoards(data, request, user), order, user);
  // Uses `||` so that a size of 0 also becomes 20. With 0, each page would be empty and still
  // promise a next one.
  const size = getNumberParam(request, 'page[size]') || 20;
  // Cuts the list before it creates records, so only the boards on the page are converted.
  const pageFrom = (start: number) =>
    boards.slice(start, start + size).map((board) => dashboardBoardRecord(data, board, user));
  return { total: boards.length, size, pageFrom };
}

export function boardListRoutes(router: Router, data: Data) {
  router.get('/api/7/walls', (request) => {
    const { total, size, pageFrom } = findBoards(data, request);
    // Page 0 and page 1 are both the first page.
    const page = Math.max(1, getNumberParam(request, 'page[number]') ?? 1);
    // With 45 boards and a size of 20, page 2 ends at 40 and names page 3 as the next. Page 3
    // would reach 60, so it is the last.
    const hasNextPage = page * size < total;
    return {
      data: pageFrom((page - 1) * size),
      meta: { page: { nextPage: hasNextPage ? page + 1 : null, hasNextPage } },
    };
  });
  router.get('/api/6/walls', (request) => {
    const { total, size, pageFrom } = findBoards(data, request);
    // The cursor is a position in the sorted list, not a board's ID. The first page of 20 returns
    // 20 as `endCursor`, and the client sends it back to continue with the 21st board.
    const start = getNumberParam(request, 'page[after]') ?? 0;
    const hasNextPage = start + size < total;
    return {
      data: pageFrom(start),
      meta: { page: { endCursor: hasNextPage ? start + size : null, hasNextPage } },
    };
  });

  const search = (request: ServiceRequest) => {
    const user = requireUser(data, request);
    const words = (request.query.get('q') ?? '').trim();
    const right = request.query.get('writeable_only') === 'true' ? 'write' : 'read';
    // Searches only boards that the user owns, collaborates on or has visited, not every readable
    // one. The right is still checked, because access may have changed since the visit.
    const found = data.boards.filter(
      (board) =>
        (board.ownerId === user.id ||
          isCollaborator(user)(board) ||
          getLastVisit(data, board, user)) &&
        hasRight(data, board, right, user) &&
        [board.settings.title, board.settings.description, boardPathOf(data, board)].some((text) =>
          text.toLowerCase().includes(words.toLowerCase()),
        ),
    );
    // Every text contains an empty search, so without this condition a request without words would
    // return all the boards found above.
    return {
      hits: words
        ? sortBoards(data, found, '-updated_at', user).map((board) =>
            searchResultRecord(data, board, words),
          )
        : [],
    };
  };
  // The pattern covers versions 1 and 5 of the API with the same handler.
  router.get('/api/{1|5}/search/corkels.json', search);
  router.get('/search/corkels.json', search);

  const getOwnBoards = (request: ServiceRequest) => {
    const user = requireUser(data, request);
    // Sorts a copy of all boards first. The filter keeps that order, so the result still starts
    // with the latest change.
    return sortBoards(data, data.boards, '-updated_at', user)
      .filter((board) => board.archivedAt === null && board.ownerId === user.id)
      .map((board) => boardRecord(data, board));
  };
  /** Returns a user's portfolio boards, but only those to which the current user can post. */
  const getPortfolioBoards = (request: ServiceRequest) => {
    const reader = requireUser(data, request);
    // Without `user_id`, no owner matches and the list is empty.
    const ownerId = getNumberParam(request, 'user_id');
    // A board counts as a portfolio by its title alone, in upper or lower case: "My Portfolio 2"
    // matches.
    return data.boards
      .filter((board) => board.ownerId === ownerId && /portfolio/i.test(board.settings.title))
      .filter((board) => !board.archivedAt && hasRight(data, board, 'write', reader))
      .map((board) => boardRecord(data, board));
  };
  // The handler doesn't read the segment at `*`. The boards are those of the user that
  // `requireUser` returns.
  router.get('/users/*/walls', getOwnBoards);
  // Compares the filter directly instead of using `getChoiceParam`, so any other filter gives the
  // user's own boards rather than an error.
  router.get('/walls', (request) =>
    request.query.get('filter') === 'portfolio'
      ? getPortfolioBoards(request)
      : getOwnBoards(request),
  );
}
