/*
 * Connects the shared dialog for new folders to the folder service and confirms a created folder
 * with a notification. The parent owns the visibility, and has to set it to false in `onDismiss`.
 */
import { useFolders } from '@/api/folders/useFolders';
import { useTranslation } from '@/i18n/IntlProvider';
import { CreateNewFolderModal } from '@/panels/folders/CreateNewFolderModal';
import { showNotification } from '@/ui/notifications/NotificationContainer';

type NewFolderPromptProps = { visible: boolean; onDismiss: () => void };

export function NewFolderPrompt(props: NewFolderPromptProps) {
  const { __ } = useTranslation();
  const { createFolder } = useFolders();
  return (
    <CreateNewFolderModal
      {...props}
      onSubmitCreateFolder={createFolder}
      onCreated={() => showNotification({ text: __('Folder added') })}
    />
  );
}
