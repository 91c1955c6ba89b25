import { leaveApp } from '@/core/leaveApp';
import { withoutQuery } from '@/core/reporting/withoutSecrets';
import { showMessage } from '@/core/requests/alerts';
import { __ } from '@/i18n/runtime';

/** Opens any link outside the app, and says so when nothing takes it. */
export async function openUrl(url: string | URL): Promise<void> {
  const address = String(url);
  try {
    await leaveApp(address);
  } catch {
    const apology = __('Sorry, we are unable to open this link right now.');
    await showMessage(`${apology}\n\n${withoutQuery(address)}`);
  }
}
