import { useCallback, useMemo, useState } from 'react';
import type { DashboardFolderId } from '@/api/accounts/dashboardNavigationState';
import { useWallOperations } from '@/api/boards/useWallOperations';
import { useTranslation } from '@/i18n/IntlProvider';
import type { DashboardWall } from '@/records/DashboardWall';
import { showNotification } from '@/ui/notifications/NotificationContainer';
import type { ListedWall } from './listedWall';
import type { MoreMenuProps } from './WallCard';

/** The menu of the boards in a list, and the windows that it leads to. Only one of them is open. */
export function useWallMenu(folderId?: DashboardFolderId) {
  const { __ } = useTranslation();
  const { archiveWall, unarchiveWall, removeWallFromRecents, deleteWall } = useWallOperations();
  // Stays when the window closes, which still shows it then.
  const [corkel, setCorkel] = useState<DashboardWall>();
  const [openWindow, setOpenWindow] = useState<'menu' | 'folders' | 'deletion'>();

  const moreMenuProps = useMemo((): MoreMenuProps | undefined => {
    if (!corkel || !folderId) return undefined;
    const board = { wallId: corkel.id };
    const tell = (text: string) => ({ onSuccess: () => showNotification({ text }) });
    return {
      corkel,
      folderId,
      visible: openWindow === 'menu',
      // The next window can be open before the menu has quite gone.
      onDismiss: () => setOpenWindow((open) => (open === 'menu' ? undefined : open)),
      showFolderListModal: () => setOpenWindow('folders'),
      showDeleteCorkelModal: () => setOpenWindow('deletion'),
      handleArchiveWall: () => archiveWall(board, tell(__('Corkel archived'))),
      handleUnarchiveWall: () => unarchiveWall(board, tell(__('Corkel unarchived'))),
      handleRemoveWallFromRecents: () =>
        removeWallFromRecents(board, tell(__('Corkel removed from recents'))),
    };
  }, [__, corkel, folderId, openWindow, archiveWall, unarchiveWall, removeWallFromRecents]);

  // Rows are drawn again when it changes.
  const openMenu = useCallback((wall: ListedWall) => {
    // What a search finds has no menu: its records lack what the menu needs.
    if (!('links' in wall)) return;
    setCorkel(wall);
    setOpenWindow('menu');
  }, []);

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
            // By now the menu can be another board's.
            setCorkel((current) => (current === corkel ? undefined : current));
          },
        },
      ),
  };
}
