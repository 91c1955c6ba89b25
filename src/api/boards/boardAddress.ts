import { RequestClass } from '@/core/requests/RequestClass';
import { Settings } from '@/core/Settings';
import type { Board } from './Board';

/** Returns the scheme and host of a board's URL, such as "https://corkel.test". */
export function getHostPrefix({ id, links }: Board): string {
  const [scheme, , host] = (id && links?.permanent?.split('/')) || [];
  return host === undefined
    ? `${Settings.HOST_HTTP}://${Settings.TENANTED_HOST_NAME}`
    : `${scheme}//${host}`;
}

/** Changes the address in the record itself so that screens that already show this board use the new one. */
export function updateAddress({ links }: Board, address: string): void {
  if (links) links.show = RequestClass.url(address);
}
