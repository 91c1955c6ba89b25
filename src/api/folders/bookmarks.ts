import { createRestRequestData } from '@/core/rest/createRestRequestData';
import { versionedPath } from '@/core/rest/VersionedPath';
import type { Bookmark } from '@/records/Bookmark';
import {
  attributesOf,
  attributesOfEach,
  readDataOrError,
  type JsonApiResource,
  type ResponseError,
} from '../replies/readDataOrError';

/** If `folderId` is missing or null, the board is bookmarked in Favorites. */
type BookmarkQuery = { wallId: number; folderId?: number | null };

const path = versionedPath('/bookmarks');

export const bookmarkWall = createRestRequestData<BookmarkQuery, Bookmark | ResponseError>({
  method: 'post',
  path,
  searchParams: ({ wallId, folderId }) => ({ wallId, folderId }),
  processResponse: readDataOrError(attributesOf<Bookmark>),
});

export const unbookmarkWall = createRestRequestData<BookmarkQuery, Bookmark | ResponseError>({
  ...bookmarkWall,
  method: 'delete',
});

/** Fetches the IDs of the folders that contain a board. */
export const checkBookmarking = createRestRequestData<
  { wallId: number },
  Bookmark['folderId'][] | ResponseError
>({
  path,
  searchParams: ({ wallId }) => ({ wallId }),
  processResponse: readDataOrError((data: JsonApiResource<Bookmark>[]) =>
    attributesOfEach(data).map(({ folderId }) => folderId),
  ),
});

// If the service refuses, the requests above return its error, and the ones below throw it.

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
