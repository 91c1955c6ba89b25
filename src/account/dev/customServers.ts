/*
 * Derives custom servers from built-in ones, adds the staging headers to a server, and reads a
 * server from a scanned QR code. `parseServerCode` takes the settings of the built-in server that
 * the code names and replaces only its host. Header names are converted to lowercase, so that
 * names differing only in case become one key.
 */
import { Servers, type ServerConfig } from '@/core/Servers';

const lowercaseHeaderNames = (headers: Record<string, string> = {}) =>
  Object.fromEntries(Object.entries(headers).map(([name, value]) => [name.toLowerCase(), value]));

export const serverToCustomServer = (server: ServerConfig): ServerConfig =>
  server.apiClientInjectedHeaders
    ? { ...server, apiClientInjectedHeaders: lowercaseHeaderNames(server.apiClientInjectedHeaders) }
    : server;

/**
 * The server's own headers are spread last, so they win over staging headers of the same name.
 */
export const withStagingHeaders = (server: ServerConfig): ServerConfig => ({
  ...server,
  apiClientInjectedHeaders: {
    ...lowercaseHeaderNames(Servers.staging.apiClientInjectedHeaders),
    ...lowercaseHeaderNames(server.apiClientInjectedHeaders),
  },
});

/**
 * `Object.hasOwn` keeps out inherited names such as "constructor", which a plain lookup would
 * find.
 */
const findServer = (name: string | null): ServerConfig | undefined =>
  name && Object.hasOwn(Servers, name) ? Servers[name as keyof typeof Servers] : undefined;

/** Returns the server from a QR code's text, or an error message. */
export function parseServerCode(text: string): ServerConfig | string {
  // `new URL` throws on text that isn't a URL, so this check must come first.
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
