import { isWebAddress } from './linkSchemes';
import { openExternally } from './links';
import type { PageRequest, WebViewProps } from './webViewTypes';

/**
 * Whether the page itself created the content at this URL. Such content may always load, even though Android reports it
 * in the same way as a link.
 */
const isOwnContent = (address: string) => /^(blob|data):/i.test(address);

/** Returns whether a web view may load a URL. Opens email addresses and phone numbers in another app instead. */
export function shouldLoadRequest(
  request: PageRequest,
  isAllowed: WebViewProps['onShouldStartLoadWithRequest'],
): boolean {
  if (isOwnContent(request.url)) return true;
  if (isAllowed?.(request) === false) return false;
  if (isWebAddress(request.url) || request.url.startsWith('about:')) return true;
  openExternally(request.url).catch(() =>
    console.warn('[WebView] No app opens links of this kind'),
  );
  return false;
}
