import { leaveApp } from '@/core/leaveApp';
import { withoutQuery } from '@/core/reporting/withoutSecrets';
import { showMessage } from '@/core/requests/alerts';
import { __ } from '@/i18n/runtime';

/** Opens a link outside the app, and shows an alert if no app can open the link. */
export async function openUrl(url: string | URL): Promise<void> {
  const address = String(url);
  try {
    await leaveApp(address);
  } catch {
    const message = __('Sorry, we are unable to open this link right now.');
    await showMessage(`${message}\n\n${withoutQuery(address)}`);
  }
}
