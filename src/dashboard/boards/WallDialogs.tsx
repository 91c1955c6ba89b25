import { type DateSortingType, getWallDate } from '@/api/boards/boardDates';
import { useFolders } from '@/api/folders/useFolders';
import type { DashboardWall } from '@/records/DashboardWall';
import { DeleteWallModal } from '@/panels/deletion/DeleteWallModal';
import { FolderListModal } from '@/panels/folders/FolderListModal';

type WallDialogsProps = {
  corkel: DashboardWall;
  dateSortingType: DateSortingType;
  openWindow?: 'menu' | 'folders' | 'deletion';
  closeWindow: () => void;
  deleteCorkel: () => void;
};

/** The dialogs that a board's menu opens: one to add the board to folders, and one to confirm its deletion. */
export function WallDialogs({
  corkel,
  dateSortingType,
  openWindow,
  closeWindow,
  deleteCorkel,
}: WallDialogsProps) {
  const { folders, refetchFolders, createFolder } = useFolders();

  return (
    <>
      <FolderListModal
        visible={openWindow === 'folders'}
        setVisible={closeWindow}
        wallId={corkel.id}
        folders={[...folders.values()]}
        onRefresh={refetchFolders}
        onSubmitCreateFolder={createFolder}
      />
      <DeleteWallModal
        // Don't keep a code that the user has typed for another board.
        key={corkel.id}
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
