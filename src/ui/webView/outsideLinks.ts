import { RequestClass } from '@/core/requests/RequestClass';
import { withoutQuery } from '@/core/requests/send';
import { errorTracker } from '@/core/reporting/errorTracker';
import { Servers } from '@/core/Servers';
import { __ } from '@/i18n/runtime';
import { openInSystem } from '@/platform/links';

const { rootHostName, tenantedDomainSuffix } = Servers.live;
const homePages = [rootHostName, tenantedDomainSuffix.replace(/^\./, '')].map(
  (host) => `https://${host}/`,
);

/** Parts of addresses that pages use among themselves, or to tell the app something. */
const pageSignals = [
  'about:blank',
  'page-ready',
  'op/success',
  'op/fail',
  'mobile-app/settings/',
  'mobile-app/share/',
  '/dashboard',
  'autoplay=1',
];

/** Whether a page's link must not be opened outside the app. */
export const isURLBlacklisted = (url: string): boolean =>
  homePages.includes(url) || pageSignals.some((part) => url.includes(part)) || !url.includes('.');

export async function showInternalWebView(url: string): Promise<void> {
  if (isURLBlacklisted(url)) {
    console.log('[WebView]: url is blacklisted ', withoutQuery(url));
    return;
  }
  try {
    await openInSystem(url);
  } catch {
    // Android answers beforehand only for links that the app's manifest names, so this is how we know.
    void RequestClass.alert(__("Opening this link isn't supported."));
    errorTracker('[OpenURLFailed] opening this url failed:', { url: withoutQuery(url) });
  }
}
