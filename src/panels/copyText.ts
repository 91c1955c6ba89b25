import { showMessage } from '@/core/requests/alerts';
import { __ } from '@/i18n/runtime';
import { writeClipboard } from '@/platform/clipboard';
import { showSystemAlert } from '@/platform/systemAlert';

/** Puts a text on the clipboard and says so. */
export async function copyText(text: string, title: string, message = ''): Promise<void> {
  try {
    await writeClipboard(text);
  } catch (failure) {
    return showMessage(failure);
  }
  showSystemAlert(title, message, [{ text: __('Done'), style: 'cancel' }], { cancelable: true });
}
