import { isWebAddress } from './linkSchemes';
import { openInSystem } from './links';
import type { PageRequest, WebViewProps } from './webViewTypes';

/** What a page has made itself, to show it in a frame. Android asks about it as about a link. */
const isOwnContent = (address: string) => /^(blob|data):/i.test(address);

/**
 * Whether a page may go on to an address: the app decides. What is no web page, such as a mail address
 * or another app's link, opens outside.
 */
export function mayFollow(
  request: PageRequest,
  ask: WebViewProps['onShouldStartLoadWithRequest'],
): boolean {
  if (isOwnContent(request.url)) return true;
  if (ask?.(request) === false) return false;
  if (isWebAddress(request.url) || request.url.startsWith('about:')) return true;
  openInSystem(request.url).catch(() => console.warn('[WebView] nothing opens this kind of link'));
  return false;
}
