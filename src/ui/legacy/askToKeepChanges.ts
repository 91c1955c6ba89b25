import { __ } from '@/i18n/runtime';
import AlertModule from '../dialogs/AlertDialogContainer';
import { warningSign } from '../dialogs/warningSign';

/** Asks whether to discard unsaved changes before a panel closes. Resolves to true if the user keeps them. */
export const askToKeepChanges = () =>
  new Promise<boolean>((resolve) =>
    AlertModule.showAlert({
      emojiIcon: warningSign,
      title: __('Discard changes?'),
      message: __('You have unsaved changes. Do you want to discard them?'),
      buttons: [
        { title: __('No'), onPress: () => resolve(true) },
        { title: __('Discard'), style: 'destructive', onPress: () => resolve(false) },
      ],
      onDismiss: () => resolve(true),
    }),
  );
