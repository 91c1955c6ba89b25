import { RequestClass } from '@/core/requests/RequestClass';
import { Settings } from '@/core/Settings';
import type { Board } from './Board';

/** Returns the scheme and host of a board's site. */
export function getHostPrefix({ id, links }: Board): string {
  const [scheme, , host] = (id && links?.permanent?.split('/')) || [];
  return host === undefined
    ? `${Settings.HOST_HTTP}://${Settings.TENANTED_HOST_NAME}`
    : `${scheme}//${host}`;
}

/** Mutates the board's record, so that screens that already have it use the new address too. */
export function updateAddress({ links }: Board, address: string): void {
  if (links) links.show = RequestClass.url(address);
}
