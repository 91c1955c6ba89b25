import { openInOtherApp } from '@/core/openInOtherApp';
import { withoutQuery } from '@/core/reporting/withoutSecrets';
import { showMessage } from '@/core/requests/alerts';
import { __ } from '@/i18n/runtime';

/** Opens a web, mail or phone link outside the app. Shows a message if that fails. */
export async function openUrl(url: string | URL): Promise<void> {
  const address = String(url);
  try {
    await openInOtherApp(address);
  } catch {
    const message = __('Sorry, we are unable to open this link right now.');
    await showMessage(`${message}\n\n${withoutQuery(address)}`);
  }
}
