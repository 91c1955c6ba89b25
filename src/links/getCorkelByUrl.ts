import { exchange } from '@/core/connection/exchange';
import { hostUrl } from '@/core/connection/hostUrl';
import { headers } from '@/core/requests/identity';
import { parseResponse } from '@/core/requests/parseResponse';
import type { OpenableBoard } from './openCorkel';

/** Returns the non-empty segments of a URL's path. A board's URL starts with its namespace and name. */
export const getPathSegments = ({ pathname }: URL) => pathname.split('/').filter(Boolean);

/** Fetches a board from the host in its URL. Only the service's own hosts get the token. */
export async function getCorkelByUrl(url: string | URL, token?: string): Promise<OpenableBoard> {
  const address = new URL(url);
  const [namespace, name] = getPathSegments(address);
  const lookup = `${hostUrl(address.host)}/walls/address:${namespace}/${name}`;
  return exchange(lookup, { headers: headers(token) }, parseResponse);
}
