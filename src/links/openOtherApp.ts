import { showMessage } from '@/core/requests/alerts';
import { __ } from '@/i18n/runtime';
import { openAppLink } from '@/platform/links';

/**
 * Opens maps, the app store or another app with a link that this app has created. Use `openUrl` for links from pages
 * and posts, which must not open such apps.
 */
export const openOtherApp = (address: string): Promise<void> =>
  openAppLink(address).catch(() =>
    showMessage(__('Sorry, we are unable to open this link right now.')),
  );
