import { Servers, type ServerConfig } from '../Servers';
import { getCurrentServer } from './connectionConfig';
import { isServiceHost, normalizeHost } from './isServiceHost';

export const isServiceUrl = (address: string) => isServiceHost(new URL(address).host);

/**
 * Returns the headers that may be sent to an address. The address can come from a link, a web page or a response, so
 * only the service's own hosts get the token and the headers from a server's configuration.
 */
export function getAllowedHeaders(
  address: string,
  headers?: HeadersInit,
  trustedHost = '',
): Headers {
  const allowed = new Headers(headers);
  const isTrusted = normalizeHost(new URL(address).host) === normalizeHost(trustedHost);
  if (isTrusted || isServiceUrl(address)) return allowed;
  const servers: ServerConfig[] = [...Object.values(Servers), getCurrentServer()];
  const injected = servers.flatMap((server) => Object.keys(server.apiClientInjectedHeaders ?? {}));
  for (const name of ['Authorization', ...injected]) allowed.delete(name);
  return allowed;
}
