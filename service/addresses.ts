import type { IncomingMessage } from 'node:http';

const served = /^\/_\/([^/?#]+)([^?#]*)/;

/**
 * How a page, a form or a redirect of this service names a real address: under the gateway, so that
 * it never leaves for the real network. Other schemes, such as the app's own, stay as they are.
 */
export function throughGateway(address: string): string {
  if (!/^https?:/i.test(address)) return address;
  const { host, pathname, search, hash } = new URL(address);
  return `/_/${host}${pathname}${search}${hash}`;
}

/** The host of the service's page that a request comes from, when a page sent it and not the app. */
export function pageHost({ headers }: IncomingMessage): string | undefined {
  if (!headers.referer || !URL.canParse(headers.referer)) return undefined;
  const page = new URL(headers.referer);
  return page.host === headers.host ? served.exec(page.pathname)?.[1] : undefined;
}

/** The host and path that a request is meant for, or nothing when it asks for the app itself. */
export function destination(message: IncomingMessage) {
  const { pathname } = new URL(message.url ?? '/', 'http://gateway');
  const [, host, path] = served.exec(pathname) ?? [];
  if (host) return { host: host.toLowerCase(), path: path || '/' };

  // A picture or request of a page that begins with "/" has lost its host: the page's address knows
  // it. A whole new page does not count, or no sign-in page could lead back to the app.
  const lostHost = message.headers['sec-fetch-dest'] !== 'document' && pageHost(message);
  return lostHost ? { host: lostHost, path: pathname } : undefined;
}
