import { fetchAndRead } from '@/core/connection/fetchAndRead';
import { hostUrl } from '@/core/connection/hostUrl';
import { headers } from '@/core/requests/hostAndHeaders';
import { parseResponse } from '@/core/requests/parseResponse';
import type { OpenableBoard } from './openCorkel';

export const getPathSegments = ({ pathname }: URL) => pathname.split('/').filter(Boolean);

/** Fetches a board from the host in its URL. The token is only sent to the service's own hosts. */
export async function getCorkelByUrl(url: string | URL, token?: string): Promise<OpenableBoard> {
  const address = new URL(url);
  const [namespace, name] = getPathSegments(address);
  const lookup = `${hostUrl(address.host)}/walls/address:${namespace}/${name}`;
  return fetchAndRead(lookup, { headers: headers(token) }, parseResponse);
}
