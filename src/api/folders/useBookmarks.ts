import { useQuery, useQueryClient } from '@tanstack/react-query';
import { DashboardQueryKey } from '@/core/DashboardQueryKey';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import type { Bookmark } from '@/records/Bookmark';
import { useChange } from '../replies/useChange';
import { bookmarkWallRequest, fetchBookmarks, unbookmarkWallRequest } from './bookmarks';

type FolderId = Bookmark['folderId'];
type BookmarkProps = { wallId: number; folderId: FolderId };

const noFolders: FolderId[] = [];
const folderIdsOf = (bookmarks: Bookmark[]) => bookmarks.map(({ folderId }) => folderId);

/**
 * Returns the folders that contain a board, and functions to add the board to folders and remove it from them. The
 * folder ID of Favorites is null.
 */
export function useBookmarks({ wallId }: { wallId: number | null | undefined }) {
  const client = useApiClient();
  const queryClient = useQueryClient();
  const queryKey = [DashboardQueryKey.getBookmarks, { wallId }];

  const { data: bookmarkedFolders = noFolders } = useQuery({
    queryKey,
    queryFn: async () => {
      const bookmarks = wallId ? await client.request(fetchBookmarks, { wallId }) : [];
      // Each folder also contains the IDs of its boards, so refetch the folders too.
      void queryClient.invalidateQueries({ queryKey: [DashboardQueryKey.getFolders] });
      return bookmarks;
    },
    select: folderIdsOf,
  });

  const onSettled = () => {
    void queryClient.invalidateQueries({ queryKey });
    void queryClient.invalidateQueries({ queryKey: [DashboardQueryKey.getDashboardWalls] });
  };
  const { mutate: bookmarkWall } = useChange({
    change: (props: BookmarkProps) => client.request(bookmarkWallRequest, props),
    onSettled,
  });
  const { mutate: unbookmarkWall } = useChange({
    change: (props: BookmarkProps) => client.request(unbookmarkWallRequest, props),
    onSettled,
  });
  const { mutate: unbookmarkWallFromAllFolders } = useChange({
    change: async () => {
      if (!wallId) return;
      await Promise.all(
        bookmarkedFolders.map((folderId) =>
          client.request(unbookmarkWallRequest, { wallId, folderId }),
        ),
      );
    },
    onSettled,
  });

  const toggleBookmarkWall = (folderId: FolderId) => {
    if (!wallId) return;
    const change = bookmarkedFolders.includes(folderId) ? unbookmarkWall : bookmarkWall;
    change({ wallId, folderId });
  };

  return {
    bookmarkedFolders,
    bookmarkWall,
    unbookmarkWall,
    toggleBookmarkWall,
    unbookmarkWallFromAllFolders,
  };
}
