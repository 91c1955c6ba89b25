import { isWebAddress } from './linkSchemes';
import { openExternally } from './links';
import type { PageRequest, WebViewProps } from './webViewTypes';

/** Whether a URL is content that the page has created itself, to show it in a frame. Android reports it as a link. */
const isOwnContent = (address: string) => /^(blob|data):/i.test(address);

/**
 * Returns whether a web view may load a URL. `isAllowed` can refuse it. Opens email addresses and phone numbers in
 * another app, and ignores all other schemes.
 */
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
