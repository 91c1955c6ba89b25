import { failureText } from '@/core/failureText';
import { showMessage } from '@/core/requests/alerts';
import { openCorkel, type OpenCorkelOptions } from './openCorkel';

/** Opens the board that a link leads to, shows the wait, and says so when there is none. */
export async function openLinkedCorkel(options: OpenCorkelOptions): Promise<void> {
  try {
    const isOpen = await openCorkel({ ...options, showWait: true });
    if (!isOpen) await showMessage(failureText(undefined));
  } catch (failure) {
    await showMessage(failureText(failure));
  }
}
