import { __ } from '@/i18n/runtime';
import AlertModule from '@/ui/dialogs/AlertDialogContainer';
import type { AlertActions } from '@/ui/dialogs/BaseDialog';

/** Asks whether somebody wants to leave a board. The question stays until `leave` has come to an end. */
export const confirmCollaboratorResignation = (leave: (dialog: AlertActions) => void) =>
  AlertModule.showAlert({
    emojiIcon: '👋',
    title: __('Leave this corkel?'),
    message: __('You will have to be invited back by an administrator.'),
    buttonAxis: 'horizontal',
    buttons: [
      { title: __('Nevermind') },
      {
        title: __('Leave'),
        style: 'destructive',
        disableDismissDialogOnPress: true,
        onPress: leave,
      },
    ],
  });
