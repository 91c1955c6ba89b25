import { isOwnAddress } from '@/core/connection/headersFor';
import { alert } from '@/core/requests/alerts';
import { withoutQuery } from '@/core/reporting/withoutSecrets';
import { __ } from '@/i18n/runtime';
import { openInBrowser, openInSystem } from '@/platform/links';

/** Opens any link outside the app, and says so when nothing takes it. */
export async function openUrl(url: string | URL): Promise<void> {
  const address = String(url);
  try {
    // The system would hand a page of the service straight back to this app.
    if (isOwnPage(address)) await openInBrowser(address);
    else await openInSystem(address);
  } catch {
    const apology = __('Sorry, we are unable to open this link right now.');
    await alert(`${apology}\n\n${withoutQuery(address)}`);
  }
}

const isOwnPage = (address: string) => /^https?:\/\/[^/]/i.test(address) && isOwnAddress(address);
