import { createRestRequestData } from '@/core/rest/createRestRequestData';
import { versionedPath } from '@/core/rest/VersionedPath';
import {
  attributesOf,
  attributesOfEach,
  readUnlessRefused,
  type Entry,
  type ResponseError,
} from '../replies/readUnlessRefused';

type BookmarkQuery = { wallId: number; folderId?: number | null };

/** Without a folder, the board is among the favorites. */
type Bookmark = { folderId: number | null };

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
