import { exchange } from '@/core/connection/exchange';
import { hostUrl } from '@/core/connection/hostUrl';
import { headers } from '@/core/requests/identity';
import { parseResponse } from '@/core/requests/parseResponse';
import type { OpenableBoard } from './openCorkel';

/** The pieces of an address that name something: namespace and name of a board come first. */
export const pathSegments = ({ pathname }: URL) => pathname.split('/').filter(Boolean);

/** Asks the host in a board's address for the board. Only the service's own hosts get the token. */
export async function getCorkelByUrl(url: string | URL, token?: string): Promise<OpenableBoard> {
  const address = new URL(url);
  const [namespace, name] = pathSegments(address);
  const lookup = `${hostUrl(address.host)}/walls/address:${namespace}/${name}`;
  return exchange(lookup, { headers: headers(token) }, parseResponse);
}
