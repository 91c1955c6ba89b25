import type { ConnectionConfig } from '@/core/connection/connectionConfig';
import { isOwnHost } from '@/core/connection/ownHosts';
import type { RootStackParams } from '@/core/navigation/routes';
import type { Wall } from '@/records/Wall';

type BoardParams = RootStackParams['CorkelScreen'];

/**
 * Whether a board comes from a host outside of the service, as one behind a scanned code can. Only the host that was
 * asked tells that, never the record: its numbers, links and people can be made up.
 */
export const isForeignBoard = ({ url }: Partial<BoardParams>): boolean =>
  url !== undefined && !isOwnHost(new URL(url).host);

/** Where the requests of a board go. The service's own record may name an organisation's host. */
export function boardHost(
  { corkel, url, sentCorkelIsFullWall }: BoardParams,
  { tenant, rootHostName }: Pick<ConnectionConfig, 'tenant' | 'rootHostName'>,
): string {
  const askedHost = url && new URL(url).host;
  if (askedHost && !isOwnHost(askedHost)) return askedHost;
  const { links } = corkel as Partial<Wall>;
  const link = (sentCorkelIsFullWall && links?.show) || '';
  const namedHost = URL.canParse(link) ? new URL(link).host : '';
  return isOwnHost(namedHost) ? namedHost : (askedHost ?? tenant?.domainName ?? rootHostName);
}
