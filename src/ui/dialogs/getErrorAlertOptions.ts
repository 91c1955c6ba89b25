import { __ } from '@/i18n/runtime';
import type { AlertOptions } from './BaseDialog';
import { warningSign } from './warningSign';

/** For a failed request: the service's own words when there are any. */
export const getErrorAlertOptions = (error?: unknown): AlertOptions => ({
  emojiIcon: warningSign,
  title: __('Oops!!'),
  message: typeof error === 'string' ? error : __('Something went wrong.'),
  buttons: [{ title: __('Dismiss'), style: 'primary' }],
});
