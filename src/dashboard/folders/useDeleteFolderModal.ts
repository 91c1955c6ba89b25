/*
 * Asks for confirmation and deletes a folder. The hook returns a function that opens the alert,
 * and only the alert's Delete button leads on to the request. Clearing the selection, leaving the
 * folder's screen and notifying the user all wait for the success callback, so none of them
 * happens here if the request fails.
 */
import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useDashboardNavigationState } from '@/api/accounts/useDashboardNavigationState';
import { useFolders } from '@/api/folders/useFolders';
import type { CorkelsStackParams } from '@/core/navigation/routes';
import { useTranslation } from '@/i18n/IntlProvider';
import AlertModule from '@/ui/dialogs/AlertDialogContainer';
import { lazyView } from '@/ui/lazyView';
import { showNotification } from '@/ui/notifications/NotificationContainer';

const WasteBasket = lazyView(() => import('./folderPictures'), 'WasteBasket');

type FolderToDelete = {
  folderId: number;
  /** Whether to navigate back to the list of folders. Set this if the current screen shows the deleted folder. */
  toGoBack: boolean;
};

export function useDeleteFolderModal() {
  const { __ } = useTranslation();
  const navigation = useNavigation<NativeStackNavigationProp<CorkelsStackParams>>();
  const { setDashboardNavigationState } = useDashboardNavigationState();
  const { deleteFolder } = useFolders();

  const handleConfirm = ({ folderId, toGoBack }: FolderToDelete) =>
    deleteFolder(
      { folderId },
      {
        onSuccess: () => {
          setDashboardNavigationState({ activeFolder: null });
          if (toGoBack) {
            // Replaces the whole stack instead of going back one step, so that no screen of the
            // deleted folder stays in the history. With `index: 1` the second route,
            // `FolderListScreen`, is in front, and going back from it leads to
            // `AccountListScreen`.
            navigation.reset({
              index: 1,
              routes: [{ name: 'AccountListScreen' }, { name: 'FolderListScreen' }],
            });
          }
          showNotification({ text: __('Folder deleted') });
        },
      },
    );

  return (folder: FolderToDelete) =>
    void AlertModule.showAlert({
      CenterImage: WasteBasket,
      title: __('Delete this folder?'),
      message: __('The corkels within this folder will not be deleted.'),
      buttons: [
        { title: __('Nevermind') },
        { title: __('Delete'), style: 'destructive', onPress: () => handleConfirm(folder) },
      ],
    });
}
