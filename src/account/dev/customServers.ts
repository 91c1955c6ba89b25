import { Servers, type ServerConfig } from '@/core/Servers';

const inLowerCase = (headers: Record<string, string> = {}) =>
  Object.fromEntries(Object.entries(headers).map(([name, value]) => [name.toLowerCase(), value]));

/** A server as its form holds it: the names of its headers in lower case. */
export const serverToCustomServer = (server: ServerConfig): ServerConfig =>
  server.apiClientInjectedHeaders
    ? { ...server, apiClientInjectedHeaders: inLowerCase(server.apiClientInjectedHeaders) }
    : server;

/** The staging server's headers beneath the server's own. */
export const withStagingHeaders = (server: ServerConfig): ServerConfig => ({
  ...server,
  apiClientInjectedHeaders: {
    ...inLowerCase(Servers.staging.apiClientInjectedHeaders),
    ...inLowerCase(server.apiClientInjectedHeaders),
  },
});

const findServer = (name: string | null): ServerConfig | undefined =>
  name && Object.hasOwn(Servers, name) ? Servers[name as keyof typeof Servers] : undefined;

/** The server that a QR code names, or what is wrong with the code. */
export function readServerCode(text: string): ServerConfig | string {
  if (!URL.canParse(text)) return 'QR code scanned does not contain a URL.';
  const { hostname, pathname, searchParams } = new URL(text);
  if (hostname !== Servers.live.rootHostName || pathname !== '/_/custom_server') {
    return 'QR code scanned does not contain custom server info.';
  }
  const rootHostName = searchParams.get('host');
  const server = findServer(searchParams.get('env'));
  if (!rootHostName || !server) return 'Custom server URL is malformed.';
  return serverToCustomServer({ ...server, rootHostName });
}
