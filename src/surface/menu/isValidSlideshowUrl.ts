import { isOwnHost } from '@/core/connection/ownHosts';

/** Whether an address that a board's page wants to show full screen is a slideshow of the service. */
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
