import { createRestRequestData } from '@/core/rest/createRestRequestData';
import { versionedPath } from '@/core/rest/VersionedPath';
import type { Bookmark } from '@/records/Bookmark';
import {
  attributesOf,
  attributesOfEach,
  readUnlessRefused,
  type Entry,
  type ResponseError,
} from '../replies/readUnlessRefused';

/** Without a folder, the board is among the favorites. */
type BookmarkQuery = { wallId: number; folderId?: number | null };

const path = versionedPath('/bookmarks');

export const bookmarkWall = createRestRequestData<BookmarkQuery, Bookmark | ResponseError>({
  method: 'post',
  path,
  searchParams: ({ wallId, folderId }) => ({ wallId, folderId }),
  processResponse: readUnlessRefused(attributesOf<Bookmark>),
});

export const unbookmarkWall = createRestRequestData<BookmarkQuery, Bookmark | ResponseError>({
  ...bookmarkWall,
  method: 'delete',
});

/** The folders that hold a board. */
export const checkBookmarking = createRestRequestData<
  { wallId: number },
  Bookmark['folderId'][] | ResponseError
>({
  path,
  searchParams: ({ wallId }) => ({ wallId }),
  processResponse: readUnlessRefused((data: Entry<Bookmark>[]) =>
    attributesOfEach(data).map(({ folderId }) => folderId),
  ),
});

// The same for whoever wants a refusal to fail.

export const fetchBookmarks = createRestRequestData<{ wallId: number }, Bookmark[]>({
  path,
  searchParams: ({ wallId }) => ({ wallId }),
  processResponse: async (response) =>
    (await import('../replies/checkedReplies')).readBookmarks(response),
});

export const bookmarkWallRequest = createRestRequestData<BookmarkQuery, Bookmark>({
  method: 'post',
  path,
  searchParams: ({ wallId, folderId }) => ({ wallId, folderId }),
  processResponse: async (response) =>
    (await import('../replies/checkedReplies')).readBookmark(response),
});

export const unbookmarkWallRequest = createRestRequestData<BookmarkQuery, Bookmark>({
  ...bookmarkWallRequest,
  method: 'delete',
});
