import { HANDLED_EXCEPTION } from '@/core/requests/parseResponse';
import { __ } from '@/i18n/runtime';
import type { CredentialsError } from '@/records/signInReplies';
import AlertModule from '@/ui/dialogs/AlertDialogContainer';
import { warningSign } from '@/ui/dialogs/warningSign';

export const showSignInFailure = () =>
  void AlertModule.showAlert({
    emojiIcon: warningSign,
    title: __('Oops'),
    message: __('Something went wrong. Please try again.'),
    buttons: [{ title: __('Okay') }],
  });

type FieldError = { field: 'email' | 'password'; reason: string };

/** Returns the error to show below the email or password field. Shows any other error in an alert. */
export function handleSignInError({ error, errorCode }: CredentialsError): FieldError | undefined {
  switch (errorCode) {
    case 'NO_USER':
    case 'SUSPENDED_ACCOUNT':
      return { field: 'email', reason: __('User not found') };
    case 'WRONG_PASSWORD':
      return { field: 'password', reason: __('Wrong password') };
    default:
      if (error !== HANDLED_EXCEPTION) showSignInFailure();
      return undefined;
  }
}
