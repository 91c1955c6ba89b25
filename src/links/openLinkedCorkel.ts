import { failureText } from '@/core/failureText';
import { showMessage } from '@/core/requests/alerts';
import { openCorkel, type OpenCorkelOptions } from './openCorkel';

/** Like `openCorkel`, but shows a spinner while the board loads, and an alert if it can't be opened. */
export async function openLinkedCorkel(options: OpenCorkelOptions): Promise<void> {
  try {
    const isOpen = await openCorkel({ ...options, showSpinner: true });
    if (!isOpen) await showMessage(failureText(undefined));
  } catch (failure) {
    await showMessage(failureText(failure));
  }
}
