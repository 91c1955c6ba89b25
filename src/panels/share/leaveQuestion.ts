import { __ } from '@/i18n/runtime';
import type { AlertActions, AlertOptions } from '@/ui/dialogs/BaseDialog';

/** Asks a member whether to leave a board for good. It stays open until `leave` closes it. */
export const leaveQuestion = (leave: (dialog: AlertActions) => void): AlertOptions => ({
  emojiIcon: '👋',
  title: __('Leave this corkel?'),
  message: __('You will have to be invited back by an administrator.'),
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
