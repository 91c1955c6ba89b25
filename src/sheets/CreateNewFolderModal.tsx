import { useTranslation } from '@/i18n/IntlProvider';
import { PromptModal } from '@/ui/dialogs/PromptModal';

type CreateNewFolderModalProps = {
  visible: boolean;
  onDismiss: () => void;
  /** Gets the name as it was typed, and tells the person how it went. */
  onPressSubmit: (folderName: string) => void;
};

export function CreateNewFolderModal(props: CreateNewFolderModalProps) {
  const { __ } = useTranslation();
  return (
    <PromptModal
      {...props}
      title={__('New Folder')}
      submitTitle={__('Create')}
      placeholder={__('E.g. 5th Period')}
    />
  );
}
