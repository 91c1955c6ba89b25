import type { IncomingMessage } from 'node:http';

const served = /^\/_\/([^/?#]+)([^?#]*)/;

/**
 * Converts a real URL to its path below the gateway. Links, forms and redirects in this service's pages use this path,
 * so that they never reach the real network. URLs with other schemes, such as the app's own, stay unchanged.
 */
export function throughGateway(address: string): string {
  if (!/^https?:/i.test(address)) return address;
  const { host, pathname, search, hash } = new URL(address);
  return `/_/${host}${pathname}${search}${hash}`;
}

/** Returns the host of the service's page that sent this request. Undefined if the app sent it. */
export function getReferrerHost({ headers }: IncomingMessage): string | undefined {
  if (!headers.referer || !URL.canParse(headers.referer)) return undefined;
  const page = new URL(headers.referer);
  return page.host === headers.host ? served.exec(page.pathname)?.[1] : undefined;
}

/** Returns the real host and path that a request is meant for. Undefined if it is meant for the browser app itself. */
export function getRequestTarget(message: IncomingMessage) {
  const { pathname } = new URL(message.url ?? '/', 'http://gateway');
  const [, host, path] = served.exec(pathname) ?? [];
  if (host) return { host: host.toLowerCase(), path: path || '/' };

  // When one of the service's pages requests a URL such as "/uploads", the gateway's prefix with the host is missing.
  // Use the page's own host, but not for links to other pages, because sign-in pages return to the app this way.
  const lostHost = message.headers['sec-fetch-dest'] !== 'document' && getReferrerHost(message);
  return lostHost ? { host: lostHost, path: pathname } : undefined;
}
