import { isWebAddress } from './linkSchemes';
import { openInSystem } from './links';
import type { PageRequest, WebViewProps } from './webViewTypes';

/**
 * Whether a page may go on to an address: the app decides. What is no web page, such as a mail address
 * or another app's link, opens outside.
 */
export function mayFollow(
  request: PageRequest,
  ask: WebViewProps['onShouldStartLoadWithRequest'],
): boolean {
  if (ask?.(request) === false) return false;
  if (isWebAddress(request.url) || request.url.startsWith('about:')) return true;
  openInSystem(request.url).catch(() => console.warn('[WebView] nothing opens this kind of link'));
  return false;
}
