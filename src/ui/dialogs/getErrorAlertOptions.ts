import { failureText } from '@/core/failureText';
import { __ } from '@/i18n/runtime';
import type { AlertOptions } from './BaseDialog';
import { warningSign } from './warningSign';

/** Returns the alert for a failed request. Pass the error itself, not its message. */
export const getErrorAlertOptions = (error?: unknown): AlertOptions => ({
  emojiIcon: warningSign,
  title: __('Oops!!'),
  message: failureText(error, __('Something went wrong.')),
  buttons: [{ title: __('Dismiss'), style: 'primary' }],
});
