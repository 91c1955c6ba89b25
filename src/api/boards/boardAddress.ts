import { RequestClass } from '@/core/requests/RequestClass';
import { Settings } from '@/core/Settings';
import type { Board } from './Board';

/** Scheme and host of the site that a board lies on. */
export function getHostPrefix({ id, links }: Board): string {
  const [scheme, , host] = (id && links?.permanent?.split('/')) || [];
  return host === undefined
    ? `${Settings.HOST_HTTP}://${Settings.TENANTED_HOST_NAME}`
    : `${scheme}//${host}`;
}

/** Changes the record itself: the screens that hold it see the new address. */
export function updateAddress({ links }: Board, address: string): void {
  if (links) links.show = RequestClass.url(address);
}
