/*
 * Builds the menu for one board from the user's relation to it and the folder it was opened in,
 * and shows it through MenuList. Most entries close the surrounding drawer or popover first and
 * then run a callback from the props. Copying the link and leaving the board are handled here, so
 * they follow their own order. The component works in both a drawer and a popover, because it
 * closes them only through dismissParentModal.
 */
import { useRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { DashboardFolderId } from '@/api/accounts/dashboardNavigationState';
import { useDashboardNavigationState } from '@/api/accounts/useDashboardNavigationState';
import { useBookmarks } from '@/api/folders/useBookmarks';
import { useCurrentUser } from '@/api/people/useCurrentUser';
import { useTranslation } from '@/i18n/IntlProvider';
import { writeClipboard } from '@/platform/clipboard';
import type { DashboardWall } from '@/records/DashboardWall';
import { dismissParentModalWithDelay } from '@/ui/dialogs/dismissParentModalWithDelay';
import { useShowGenericErrorAlert } from '@/ui/dialogs/useShowGenericErrorAlert';
import NotificationModule from '@/ui/notifications/NotificationContainer';
import { MenuList, type MenuListProps } from '../MenuList';
import { LeaveWallModal, type LeaveWallModalHandle } from './LeaveWallModal';

export type ListedBoardActions = {
  corkel: DashboardWall;
  /** The folder that the menu was opened in. */
  folderId: DashboardFolderId;
  /**
   * These callbacks take no arguments, so the caller has to tie them to the same board as corkel.
   */
  showFolderListModal: () => void;
  showDeleteCorkelModal: () => void;
  handleArchiveWall: () => void;
  handleUnarchiveWall: () => void;
  handleRemoveWallFromRecents: () => void;
};

type CorkelMoreMenuListProps = ListedBoardActions & {
  /**
   * Closes the drawer or popover around the menu. Call this before opening a dialog, because a second modal wouldn't
   * appear while this one is open.
   */
  dismissParentModal: () => void;
  /** Whether to render smaller rows, for a popover instead of a drawer. */
  isSmall?: boolean;
  style?: StyleProp<ViewStyle>;
};

export function CorkelMoreMenuList({
  corkel,
  folderId,
  showFolderListModal,
  showDeleteCorkelModal,
  handleArchiveWall,
  handleUnarchiveWall,
  handleRemoveWallFromRecents,
  dismissParentModal,
  isSmall,
  style,
}: CorkelMoreMenuListProps) {
  const { __ } = useTranslation();
  const { user } = useCurrentUser();
  const { activeGlobalFolder } = useDashboardNavigationState();
  const { bookmarkedFolders } = useBookmarks({ wallId: corkel.id });
  const showGenericErrorAlert = useShowGenericErrorAlert();
  // Opened through its handle, so no visibility state is needed here.
  const leaveDialog = useRef<LeaveWallModalHandle>(null);

  // False until the user has loaded, which hides the entries for archiving and deleting until
  // then.
  const isOwner = corkel.builder.id === user?.id;
  const isCollaborator = corkel.collaboratorRight > 0;
  // Taken from the folder the menu was opened in, not from the board itself.
  const isArchived = folderId.value === 'archived';
  // Returns a press handler, so nothing runs while the entries are built. Pressing Delete, for
  // example, dismisses the menu and then calls showDeleteCorkelModal.
  const closeThen = (action: () => void) => () =>
    void dismissParentModalWithDelay(dismissParentModal, action);

  // The menu closes and the notice appears only after the write has succeeded. A failed write
  // returns early, so it never claims that the link was copied.
  async function copyLink() {
    // An empty show link also falls back to the permanent one.
    const address = corkel.links.show || corkel.links.permanent;
    try {
      await writeClipboard(address);
    } catch {
      return showGenericErrorAlert(); // browsers may deny access to the clipboard
    }
    dismissParentModal();
    NotificationModule.show({ text: __('Link copied to clipboard') });
  }

  // The menu keeps this order, and MenuList drops entries whose condition is false. An owner who
  // opens the menu in Recents gets bookmark, copy, archive, remove and delete. A collaborator in
  // another folder gets bookmark, copy and leave, and someone with neither role gets just the
  // first two.
  const entries: MenuListProps['entries'] = [
    {
      id: 'bookmark',
      title: bookmarkedFolders.length > 0 ? __('Edit bookmark') : __('Add bookmark'),
      icon: bookmarkedFolders.length > 0 ? 'star_edit' : 'star_outline',
      onPress: closeThen(showFolderListModal),
    },
    { id: 'copyLink', title: __('Copy link'), icon: 'link', onPress: copyLink },
    isOwner && {
      id: 'archive',
      title: isArchived ? __('Unarchive corkel') : __('Archive corkel'),
      icon: 'archive-outline',
      onPress: closeThen(isArchived ? handleUnarchiveWall : handleArchiveWall),
    },
    activeGlobalFolder === 'combined_recents' && {
      id: 'remove_from_recents',
      title: __('Remove from recents'),
      icon: 'recent-slash',
      onPress: closeThen(handleRemoveWallFromRecents),
    },
    isOwner && {
      id: 'delete',
      title: __('Delete'),
      icon: 'delete',
      isDestructive: true,
      onPress: closeThen(showDeleteCorkelModal),
    },
    !isOwner &&
      isCollaborator && {
        id: 'leave',
        title: __('Leave this corkel'),
        icon: 'exit_thin',
        // This entry doesn't use closeThen, because the dialog is rendered by this component,
        // within the parent modal. The dialog gets dismissParentModal as a prop instead.
        onPress: () => leaveDialog.current?.showDialog(),
      },
  ];

  return (
    <>
      <MenuList entries={entries} isSmall={isSmall} style={style} />
      <LeaveWallModal
        ref={leaveDialog}
        wallId={corkel.id}
        dismissParentModal={dismissParentModal}
      />
    </>
  );
}
