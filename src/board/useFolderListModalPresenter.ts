import { useState } from 'react';
import { useSelector } from 'react-redux';
import { useBookmarks } from '@/api/folders/useBookmarks';
import { useFolders } from '@/api/folders/useFolders';
import { selectIsUserLoggedIn } from '@/core/store/selectors';

export function useFolderListModalPresenter({ wallId }: { wallId: number }) {
  const isSignedIn = useSelector(selectIsUserLoggedIn);
  const [visible, setVisible] = useState(false);
  const { folders, refetchFolders, createFolder } = useFolders({ enabled: isSignedIn && visible });
  const { bookmarkedFolders, bookmarkWall } = useBookmarks({ wallId: isSignedIn ? wallId : null });

  return {
    listProps: {
      visible,
      setVisible,
      wallId,
      folders: [...folders.values()],
      onRefresh: refetchFolders,
      onSubmitCreateFolder: createFolder,
    },
    /** Whether the board is in any folder, including Favorites. */
    isCurrentWallBookmarked: bookmarkedFolders.length > 0,
    addWallToFavorite: (onSuccess: () => void) =>
      bookmarkWall({ wallId, folderId: null }, { onSuccess }),
  };
}
