import { showMessage } from '@/core/requests/alerts';
import { __ } from '@/i18n/runtime';
import { openUncheckedUrl } from '@/platform/links';

/**
 * Opens another app, such as the map or store app, through its custom URL scheme. Only pass URLs that this app has
 * built. For links from pages and posts, use `openUrl`, which rejects custom schemes.
 */
export const openOtherApp = (address: string): Promise<void> =>
  openUncheckedUrl(address).catch(() =>
    showMessage(__('Sorry, we are unable to open this link right now.')),
  );
