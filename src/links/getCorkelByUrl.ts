import { fetchAndRead } from '@/core/connection/fetchAndRead';
import { hostUrl } from '@/core/connection/hostUrl';
import { headers } from '@/core/requests/hostAndHeaders';
import { parseResponse } from '@/core/requests/parseResponse';
import type { OpenableBoard } from './openCorkel';

export const getPathSegments = ({ pathname }: URL) => pathname.split('/').filter(Boolean);

/** Fetches a board from the host in its URL. The token is only sent to the service's own hosts. */
export function getCorkelByUrl(url: URL, token?: string): Promise<OpenableBoard> {
  const [namespace, name] = getPathSegments(url);
  const lookup = `${hostUrl(url.host)}/walls/address:${namespace}/${name}`;
  return fetchAndRead(lookup, { headers: headers(token) }, parseResponse);
}
