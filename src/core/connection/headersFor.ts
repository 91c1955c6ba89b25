import { Servers, type ServerConfig } from '../Servers';
import { getCurrentServer } from './connectionConfig';
import { isOwnHost, nameOf } from './ownHosts';

export const isOwnAddress = (address: string) => isOwnHost(new URL(address).host);

/**
 * Decides for every request which of its headers may go along. An address can come from a link, a web page or a
 * reply, so the token and whatever a server's record injects are for the service's own hosts alone.
 */
export function headersFor(address: string, headers?: HeadersInit, trustedHost = ''): Headers {
  const allowed = new Headers(headers);
  const isTrusted = nameOf(new URL(address).host) === nameOf(trustedHost);
  if (isTrusted || isOwnAddress(address)) return allowed;
  const servers: ServerConfig[] = [...Object.values(Servers), getCurrentServer()];
  const injected = servers.flatMap((server) => Object.keys(server.apiClientInjectedHeaders ?? {}));
  for (const name of ['Authorization', ...injected]) allowed.delete(name);
  return allowed;
}
