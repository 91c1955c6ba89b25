import { failureText } from '@/core/failureText';
import { __ } from '@/i18n/runtime';
import type { AlertOptions } from './BaseDialog';
import { warningSign } from './warningSign';

/** For a failed request. Takes the failure itself. */
export const getErrorAlertOptions = (error?: unknown): AlertOptions => ({
  emojiIcon: warningSign,
  title: __('Oops!!'),
  message: failureText(error, __('Something went wrong.')),
  buttons: [{ title: __('Dismiss'), style: 'primary' }],
});
