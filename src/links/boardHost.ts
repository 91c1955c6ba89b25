import type { ConnectionConfig } from '@/core/connection/connectionConfig';
import { isServiceHost } from '@/core/connection/isServiceHost';
import type { RootStackParams } from '@/core/navigation/routes';
import type { Wall } from '@/records/Wall';

type BoardParams = RootStackParams['CorkelScreen'];

/**
 * Returns whether a board is on a host that doesn't belong to the service. A scanned code can lead to such a board, for
 * example. Checks only the URL, because the other host can put anything into the board's record.
 */
export const isForeignBoard = ({ url }: Partial<BoardParams>): boolean =>
  url !== undefined && !isServiceHost(new URL(url).host);

/**
 * Returns the host for a board's requests. If possible, this is the host in the board's record, because an
 * organisation's board can also be opened through the service's other hosts.
 */
export function boardHost(
  { corkel, url, sentCorkelIsFullWall }: BoardParams,
  { tenant, rootHostName }: Pick<ConnectionConfig, 'tenant' | 'rootHostName'>,
): string {
  const urlHost = url && new URL(url).host;
  if (urlHost && !isServiceHost(urlHost)) return urlHost;
  const { links } = corkel as Partial<Wall>;
  const link = (sentCorkelIsFullWall && links?.show) || '';
  const linkHost = URL.canParse(link) ? new URL(link).host : '';
  return isServiceHost(linkHost) ? linkHost : (urlHost ?? tenant?.domainName ?? rootHostName);
}
