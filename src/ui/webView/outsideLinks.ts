import { Servers } from '@/core/Servers';
import { openOutside } from '../openOutside';

const { rootHostName, tenantedDomainSuffix } = Servers.live;
const homePages = [rootHostName, tenantedDomainSuffix.replace(/^\./, '')].map(
  (host) => `https://${host}/`,
);

/** Substrings of URLs that pages use internally or to notify the app. Never open these URLs outside the app. */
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

/** Opens a page's link outside the app, unless it is meant for the page or the app itself. */
export async function showInternalWebView(url: string): Promise<void> {
  if (!isURLBlacklisted(url)) await openOutside(url);
}
