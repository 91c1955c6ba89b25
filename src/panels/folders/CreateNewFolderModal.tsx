import { useTranslation } from '@/i18n/IntlProvider';
import AlertModule from '@/ui/dialogs/AlertDialogContainer';
import type { AlertActions } from '@/ui/dialogs/BaseDialog';
import { getErrorAlertOptions } from '@/ui/dialogs/getErrorAlertOptions';
import { PromptModal } from '@/ui/dialogs/PromptModal';

type CreateNewFolderModalProps = {
  visible: boolean;
  onDismiss: () => void;
  onSubmitCreateFolder: CreateFolder;
  onCreated: () => void;
};

export type CreateFolder = (
  folder: { folderName: string },
  callbacks: { onSuccess: () => void; onError: (error: Error) => void; onSettled: () => void },
) => void;

export function CreateNewFolderModal({
  onSubmitCreateFolder,
  onCreated,
  ...props
}: CreateNewFolderModalProps) {
  const { __ } = useTranslation();

  // If the service rejects the name, keep the dialog open so that the user can change it.
  function submit(folderName: string, { setLoading, dismissDialog }: AlertActions) {
    setLoading(true);
    onSubmitCreateFolder(
      { folderName },
      {
        onSuccess: () => {
          dismissDialog();
          onCreated();
        },
        onError: (error) => AlertModule.showAlert(getErrorAlertOptions(error)),
        onSettled: () => setLoading(false),
      },
    );
  }
  return (
    <PromptModal
      {...props}
      dismissDialogOnPressSubmit={false}
      onPressSubmit={submit}
      title={__('New Folder')}
      submitTitle={__('Create')}
      placeholder={__('E.g. 5th Period')}
    />
  );
}
