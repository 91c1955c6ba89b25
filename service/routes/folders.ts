import { notFound, requireUser } from '../access';
import { type Data, createId } from '../data/data';
import { Refusal } from '../replies';
import type { Router, ServiceRequest } from '../router';
import { getBodyField, getNumberParam } from '../requestValues';

type Folder = Data['folders'][number];

const folderRecord = (data: Data, { id, name }: Folder) => ({
  id,
  name,
  wallIds: data.bookmarks.filter(({ folderId }) => folderId === id).map(({ boardId }) => boardId),
});

function requireFolder(data: Data, request: ServiceRequest): Folder {
  const user = requireUser(data, request);
  const folder = data.folders.find(
    ({ id, userId }) => id === Number(request.params.id) && userId === user.id,
  );
  if (!folder) throw notFound('This folder does not exist.');
  return folder;
}

/**
 * Returns the name in the request. Refuses a name that is empty or already in use. The app expects the reason in the
 * reply's `name` field.
 */
function getFolderName(data: Data, request: ServiceRequest, userId: number, ownId?: number) {
  const name = getBodyField(request, 'name', 'string').trim();
  if (!name) throw new Refusal(422, { name: "Name can't be blank" });
  const isTaken = data.folders.some(
    (folder) =>
      folder.userId === userId &&
      folder.id !== ownId &&
      folder.name.toLowerCase() === name.toLowerCase(),
  );
  if (isTaken) throw new Refusal(422, { name: 'Name has already been taken' });
  return name;
}

export function folderRoutes(router: Router, data: Data) {
  router.get('/api/7/folders', (request) => {
    const user = requireUser(data, request);
    return {
      data: data.folders
        .filter(({ userId }) => userId === user.id)
        .map((folder) => ({ id: String(folder.id), attributes: folderRecord(data, folder) })),
    };
  });
  router.post('/api/folders', (request) => {
    const { id: userId } = requireUser(data, request);
    const name = getFolderName(data, request, userId);
    const folder = { id: createId(data), userId, name };
    data.folders.push(folder);
    return folderRecord(data, folder);
  });
  router.put('/api/folders/{id}', (request) => {
    const folder = requireFolder(data, request);
    folder.name = getFolderName(data, request, folder.userId, folder.id);
    return folderRecord(data, folder);
  });
  router.delete('/api/folders/{id}', (request) => {
    const folder = requireFolder(data, request);
    const record = folderRecord(data, folder);
    data.folders = data.folders.filter(({ id }) => id !== folder.id);
    data.bookmarks = data.bookmarks.filter(({ folderId }) => folderId !== folder.id);
    return record;
  });

  bookmarkRoutes(router, data);
}

function bookmarkRoutes(router: Router, data: Data) {
  const getBookmark = (request: ServiceRequest) => {
    const user = requireUser(data, request);
    const boardId = getNumberParam(request, 'wallId');
    const folderId = getNumberParam(request, 'folderId') ?? null;
    if (boardId === undefined || !data.boards.some(({ id }) => id === boardId)) {
      throw notFound('This corkel does not exist.');
    }
    const isOwnFolder = data.folders.some((one) => one.id === folderId && one.userId === user.id);
    if (folderId !== null && !isOwnFolder) throw notFound('This folder does not exist.');
    return { userId: user.id, boardId, folderId };
  };
  const remove = (bookmark: Data['bookmarks'][number]) => {
    data.bookmarks = data.bookmarks.filter(
      ({ userId, boardId, folderId }) =>
        userId !== bookmark.userId ||
        boardId !== bookmark.boardId ||
        folderId !== bookmark.folderId,
    );
  };
  const record = ({ userId, boardId, folderId }: Data['bookmarks'][number]) => ({
    attributes: { userId, wallId: boardId, folderId },
  });

  router.get('/api/7/bookmarks', (request) => {
    const wanted = getBookmark(request);
    const found = data.bookmarks.filter(
      ({ userId, boardId }) => userId === wanted.userId && boardId === wanted.boardId,
    );
    return { data: found.map(record) };
  });
  router.post('/api/7/bookmarks', (request) => {
    const bookmark = getBookmark(request);
    remove(bookmark);
    data.bookmarks.push(bookmark);
    return { data: record(bookmark) };
  });
  router.delete('/api/7/bookmarks', (request) => {
    const bookmark = getBookmark(request);
    remove(bookmark);
    return { data: record(bookmark) };
  });
}
