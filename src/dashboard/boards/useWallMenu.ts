import { useState } from 'react';
import type { DashboardFolderId } from '@/api/accounts/dashboardNavigationState';
import { useWallOperations } from '@/api/boards/useWallOperations';
import { useTranslation } from '@/i18n/IntlProvider';
import type { DashboardWall } from '@/records/DashboardWall';
import { showNotification } from '@/ui/notifications/NotificationContainer';
import type { ListedWall } from './listedWall';
import type { MoreMenuProps } from './WallCard';

/**
 * Returns the state of the menu for a listed board, and of the dialogs that the menu opens. Only one of them is open at
 * a time.
 */
export function useWallMenu(folderId?: DashboardFolderId) {
  const { __ } = useTranslation();
  const { archiveWall, unarchiveWall, removeWallFromRecents, deleteWall } = useWallOperations();
  // Keep the board when its menu or dialog closes, because both still show it during the closing animation.
  const [corkel, setCorkel] = useState<DashboardWall>();
  const [openWindow, setOpenWindow] = useState<'menu' | 'folders' | 'deletion'>();

  /** Returns the action of a menu entry that changes the board. */
  const createAction = (change: typeof archiveWall, text: string) => () => {
    if (!corkel) return;
    // If the board leaves the list before its menu has finished closing, the menu doesn't call `onDismiss`. It would
    // then open by itself in the next list that contains the board.
    setOpenWindow(undefined);
    change({ wallId: corkel.id }, { onSuccess: () => showNotification({ text }) });
  };

  const moreMenuProps: MoreMenuProps | undefined = corkel &&
    folderId && {
      corkel,
      folderId,
      visible: openWindow === 'menu',
      // The menu may already have opened a dialog, so close only the menu.
      onDismiss: () => setOpenWindow((open) => (open === 'menu' ? undefined : open)),
      showFolderListModal: () => setOpenWindow('folders'),
      showDeleteCorkelModal: () => setOpenWindow('deletion'),
      handleArchiveWall: createAction(archiveWall, __('Corkel archived')),
      handleUnarchiveWall: createAction(unarchiveWall, __('Corkel unarchived')),
      handleRemoveWallFromRecents: createAction(
        removeWallFromRecents,
        __('Corkel removed from recents'),
      ),
    };

  function openMenu(wall: ListedWall) {
    // Search results have no menu, because their records lack the fields that it needs.
    if (!('links' in wall)) return;
    setCorkel(wall);
    setOpenWindow('menu');
  }

  return {
    moreMenuProps,
    openWindow,
    closeWindow: () => setOpenWindow(undefined),
    openMenu,
    deleteCorkel: () =>
      corkel &&
      deleteWall(
        { wallId: corkel.id },
        {
          onSuccess: () => {
            showNotification({ text: __('Corkel deleted') });
            // Don't clear the board if the user has since opened another board's menu.
            setCorkel((current) => (current === corkel ? undefined : current));
          },
        },
      ),
  };
}
