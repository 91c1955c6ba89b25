import { useFolders } from '@/api/folders/useFolders';
import { useTranslation } from '@/i18n/IntlProvider';
import { CreateNewFolderModal } from '@/sheets/CreateNewFolderModal';
import AlertModule from '@/ui/dialogs/AlertDialogContainer';
import { getErrorAlertOptions } from '@/ui/dialogs/getErrorAlertOptions';
import { showNotification } from '@/ui/notifications/NotificationContainer';

type NewFolderPromptProps = { visible: boolean; onDismiss: () => void };

/** Asks for a name, and makes the folder. */
export function NewFolderPrompt(props: NewFolderPromptProps) {
  const { __ } = useTranslation();
  const { createFolder } = useFolders();

  const addFolder = (folderName: string) =>
    createFolder(
      { folderName },
      {
        onSuccess: () => showNotification({ text: __('Folder added') }),
        onError: (error) => AlertModule.showAlert(getErrorAlertOptions(error)),
      },
    );
  return <CreateNewFolderModal {...props} onPressSubmit={addFolder} />;
}
