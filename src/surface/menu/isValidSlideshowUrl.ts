import { isServiceHost } from '@/core/connection/isServiceHost';

/**
 * Returns whether a URL leads to one of the service's slideshows. Check this before showing it in full screen, because
 * a board's web page can request any URL.
 */
export function isValidSlideshowUrl(address: string | URL): boolean {
  if (!URL.canParse(String(address))) return false;
  const { protocol, host, pathname, search, hash } = new URL(String(address));
  return (
    /^https?:$/.test(protocol) &&
    isServiceHost(host) &&
    !`${pathname}${search}${hash}`.includes('__') &&
    /^\/[a-z\d]\w*\/([^/]*\/)+slideshow/i.test(pathname)
  );
}
