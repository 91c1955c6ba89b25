import { useTranslation } from '@/i18n/IntlProvider';
import type { AlertActions } from '@/ui/dialogs/BaseDialog';
import { PromptModal } from '@/ui/dialogs/PromptModal';

type CreateNewFolderModalProps = {
  visible: boolean;
  onDismiss: () => void;
  /** Makes the folder of the name that was typed. */
  onSubmitCreateFolder: CreateFolder;
  /** Called when there is a new folder. */
  onCreated: () => void;
};

export type CreateFolder = (
  folder: { folderName: string },
  callbacks: { onSuccess: () => void; onSettled: () => void },
) => void;

export function CreateNewFolderModal({
  onSubmitCreateFolder,
  onCreated,
  ...props
}: CreateNewFolderModalProps) {
  const { __ } = useTranslation();

  // A refused name stays, to be changed.
  function submit(folderName: string, { setLoading, dismissDialog }: AlertActions) {
    setLoading(true);
    onSubmitCreateFolder(
      { folderName },
      {
        onSuccess: () => {
          dismissDialog();
          onCreated();
        },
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
