import { isOwnHost } from '@/core/connection/ownHosts';

/** Whether a URL is one of the service's slideshows. A board's page can ask to show any URL in full screen. */
export function isValidSlideshowUrl(address: string | URL): boolean {
  if (!URL.canParse(String(address))) return false;
  const { protocol, host, pathname, search, hash } = new URL(String(address));
  return (
    /^https?:$/.test(protocol) &&
    isOwnHost(host) &&
    !`${pathname}${search}${hash}`.includes('__') &&
    /^\/[a-z\d]\w*\/([^/]*\/)+slideshow/i.test(pathname)
  );
}
