import { Servers, type ServerConfig } from '../Servers';
import { getCurrentServer } from './connectionConfig';
import { isOwnHost, normalizeHost } from './ownHosts';

export const isOwnUrl = (address: string) => isOwnHost(new URL(address).host);

/**
 * Returns the headers that may be sent to an address. The address can come from a link, a web page or a response, so
 * only the service's own hosts get the token and the headers from a server's configuration.
 */
export function headersFor(address: string, headers?: HeadersInit, trustedHost = ''): Headers {
  const allowed = new Headers(headers);
  const isTrusted = normalizeHost(new URL(address).host) === normalizeHost(trustedHost);
  if (isTrusted || isOwnUrl(address)) return allowed;
  const servers: ServerConfig[] = [...Object.values(Servers), getCurrentServer()];
  const injected = servers.flatMap((server) => Object.keys(server.apiClientInjectedHeaders ?? {}));
  for (const name of ['Authorization', ...injected]) allowed.delete(name);
  return allowed;
}
