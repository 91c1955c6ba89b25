import { createRestRequestData } from '@/core/rest/createRestRequestData';
import { versionedPath } from '@/core/rest/VersionedPath';
import type { Bookmark } from '@/records/Bookmark';

/** If `folderId` is missing or null, the board is bookmarked in Favorites. */
type BookmarkQuery = { wallId: number; folderId?: number | null };

const path = versionedPath('/bookmarks');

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
