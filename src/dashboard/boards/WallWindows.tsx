import { useMemo } from 'react';
import { type DateSortingType, getWallDate } from '@/api/boards/boardDates';
import { useFolders } from '@/api/folders/useFolders';
import type { DashboardWall } from '@/records/DashboardWall';
import { DeleteWallModal } from '@/panels/deletion/DeleteWallModal';
import { FolderListModal } from '@/panels/folders/FolderListModal';

type WallWindowsProps = {
  corkel: DashboardWall;
  dateSortingType: DateSortingType;
  openWindow?: 'menu' | 'folders' | 'deletion';
  closeWindow: () => void;
  deleteCorkel: () => void;
};

/** What the menu of a board leads to: the folders to put it into, and the question before it is deleted. */
export function WallWindows({
  corkel,
  dateSortingType,
  openWindow,
  closeWindow,
  deleteCorkel,
}: WallWindowsProps) {
  const { folders, refetchFolders, createFolder } = useFolders();
  const folderList = useMemo(() => [...folders.values()], [folders]);

  return (
    <>
      <FolderListModal
        visible={openWindow === 'folders'}
        setVisible={closeWindow}
        wallId={corkel.id}
        folders={folderList}
        onRefresh={refetchFolders}
        onSubmitCreateFolder={createFolder}
      />
      <DeleteWallModal
        visible={openWindow === 'deletion'}
        wallInfo={{
          wallTitle: corkel.title,
          background: corkel.background,
          builderName: corkel.builder.displayName,
          date: getWallDate(corkel, dateSortingType),
        }}
        onDismiss={closeWindow}
        onConfirmDelete={deleteCorkel}
      />
    </>
  );
}
