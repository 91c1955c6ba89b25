/*
 * Asks for a new folder name and saves it. A parent opens the dialog by calling `show` on the ref,
 * and the component itself tracks whether it is visible. Submitting sends the name to the service;
 * on success the dialog closes, the navigation state is brought up to date and a notification
 * appears, while on failure an alert shows the error.
 */
import { type Ref, useImperativeHandle, useState } from 'react';
import type { DashboardFolderRef } from '@/api/accounts/dashboardNavigationState';
import { useDashboardNavigationState } from '@/api/accounts/useDashboardNavigationState';
import { useFolders } from '@/api/folders/useFolders';
import { useTranslation } from '@/i18n/IntlProvider';
import AlertModule from '@/ui/dialogs/AlertDialogContainer';
import type { AlertActions } from '@/ui/dialogs/BaseDialog';
import { getErrorAlertOptions } from '@/ui/dialogs/getErrorAlertOptions';
import { PromptModal } from '@/ui/dialogs/PromptModal';
import { lazyView } from '@/ui/lazyView';
import { showNotification } from '@/ui/notifications/NotificationContainer';

/**
 * The string must match the name of an export of `folderPictures`, which is loaded separately from
 * this module.
 */
const RenamePencil = lazyView(() => import('./folderPictures'), 'RenamePencil');

export type RenameFolderModalHandle = { show: () => void };

type RenameFolderModalProps = {
  ref: Ref<RenameFolderModalHandle>;
  /** Defaults to the open folder. */
  folder?: DashboardFolderRef;
};

export function RenameFolderModal({ ref, folder }: RenameFolderModalProps) {
  const { __ } = useTranslation();
  const { activeFolder, setDashboardNavigationState } = useDashboardNavigationState();
  const { renameFolder } = useFolders();
  const [isVisible, setIsVisible] = useState(false);
  // Registered before the early return below, so that a parent can call `show` in the same event
  // in which it first sets the folder.
  useImperativeHandle(ref, () => ({ show: () => setIsVisible(true) }), []);

  const { id, name: currentName } = folder ?? activeFolder ?? {};
  // Only custom folders can be renamed. This also covers the case that there is neither a given
  // nor an open folder, as `id` is then undefined.
  if (id?.type !== 'custom') return null;

  // If the service refuses the name, the dialog stays open so that the user can change it.
  const rename = (name: string, { setLoading, dismissDialog }: AlertActions) => {
    setLoading(true);
    renameFolder(
      { folderId: id.value, name },
      {
        // The update reads the state at the time of success, not at the time of submitting, since
        // the user may have switched folders meanwhile. If folder 12 was renamed while 15 is open,
        // it returns an empty object and 15 stays open.
        onSuccess: () => {
          dismissDialog();
          // If the renamed folder is open, update its stored name as well, because headers show it.
          setDashboardNavigationState(({ activeFolder }) =>
            activeFolder?.id.type === 'custom' && activeFolder.id.value === id.value
              ? { activeFolder: { name, id } }
              : {},
          );
          showNotification({ text: __('Folder renamed') });
        },
        onError: (error) => AlertModule.showAlert(getErrorAlertOptions(error)),
        onSettled: () => setLoading(false),
      },
    );
  };

  return (
    <PromptModal
      visible={isVisible}
      title={__('Rename Folder')}
      CenterImage={RenamePencil}
      placeholder={__('E.g. 5th Period')}
      value={currentName}
      dismissDialogOnPressSubmit={false}
      onPressSubmit={rename}
      onDismiss={() => setIsVisible(false)}
    />
  );
}
