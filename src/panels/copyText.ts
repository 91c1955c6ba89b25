import { showMessage } from '@/core/requests/alerts';
import { __ } from '@/i18n/runtime';
import { writeClipboard } from '@/platform/clipboard';
import { showSystemAlert } from '@/platform/systemAlert';

/** Copies text to the clipboard, then shows an alert with this title and message. */
export async function copyText(text: string, title: string, message = ''): Promise<void> {
  try {
    await writeClipboard(text);
  } catch (failure) {
    return showMessage(failure);
  }
  showSystemAlert(title, message, [{ text: __('Done'), style: 'cancel' }], { cancelable: true });
}
