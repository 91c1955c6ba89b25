import { useTranslation } from '@/i18n/IntlProvider';
import AlertModule from '@/ui/dialogs/AlertDialogContainer';
import { warningSign } from '@/ui/dialogs/warningSign';
import type { PostModalShellHandle } from './shells/shellHandle';

type Answer = 'discard' | 'keep';

/** Asks in the composer's own window, or in the app's while the composer is closed and posts wait out of sight. */
export function useAskAboutUnsavedChanges(getShell: () => PostModalShellHandle | null) {
  const { __ } = useTranslation();

  const askInApp = () =>
    new Promise<Answer>((resolve) =>
      AlertModule.showAlert(
        {
          emojiIcon: warningSign,
          title: __('You have unsaved changes'),
          message: __('Are you sure you want to discard your changes and close this panel?'),
          buttons: [
            { title: __('Discard'), style: 'destructive', onPress: () => resolve('discard') },
            { title: __('Keep Working'), onPress: () => resolve('keep') },
          ],
          onDismiss: () => resolve('keep'),
        },
        { width: '100%', maxWidth: 312 },
      ),
    );
  return async (): Promise<Answer> =>
    (await getShell()?.promptForUnsavedChanges()) ?? (await askInApp());
}
