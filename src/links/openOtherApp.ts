import { showMessage } from '@/core/requests/alerts';
import { __ } from '@/i18n/runtime';
import { openUncheckedUrl } from '@/platform/links';

/**
 * Opens another app, such as the map or store app, by its own URL scheme. Only pass links that this app has created.
 * For links from pages and posts, use `openUrl`, which doesn't start other apps by their own schemes.
 */
export const openOtherApp = (address: string): Promise<void> =>
  openUncheckedUrl(address).catch(() =>
    showMessage(__('Sorry, we are unable to open this link right now.')),
  );
