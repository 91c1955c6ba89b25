import { showMessage } from '@/core/requests/alerts';
import { __ } from '@/i18n/runtime';
import { openAppLink } from '@/platform/links';

/**
 * Opens the maps, the store or another app of the device at an address that this app has put together. Pages and posts
 * have no such links: `openUrl` takes theirs.
 */
export const openOtherApp = (address: string): Promise<void> =>
  openAppLink(address).catch(() =>
    showMessage(__('Sorry, we are unable to open this link right now.')),
  );
