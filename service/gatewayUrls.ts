import type { IncomingMessage } from 'node:http';

const served = /^\/_\/([^/?#]+)([^?#]*)/;

/**
 * Converts a real URL to its path on the gateway so that this service's pages never reach the real network. Returns
 * URLs with other schemes, such as the app's own, unchanged.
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

  // The service's pages can request URLs without the gateway's prefix, such as "/uploads". Use the page's host for
  // these. But if the browser opens such a URL as a new page, for example after a sign-in, the URL belongs to the app.
  const lostHost = message.headers['sec-fetch-dest'] !== 'document' && getReferrerHost(message);
  return lostHost ? { host: lostHost, path: pathname } : undefined;
}
