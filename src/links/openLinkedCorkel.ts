import { failureText } from '@/core/failureText';
import { showMessage } from '@/core/requests/alerts';
import { openCorkel, type OpenCorkelOptions } from './openCorkel';

/** Opens the board in a link. Shows a spinner while it loads, and an alert if there is no board. */
export async function openLinkedCorkel(options: OpenCorkelOptions): Promise<void> {
  try {
    const isOpen = await openCorkel({ ...options, showSpinner: true });
    if (!isOpen) await showMessage(failureText(undefined));
  } catch (failure) {
    await showMessage(failureText(failure));
  }
}
