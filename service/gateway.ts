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

/** The host and path that a request is meant for, or nothing when it asks for the app itself. */
export function destination({ url = '/', headers }: IncomingMessage) {
  const { pathname } = new URL(url, 'http://gateway');
  const [, host, path] = served.exec(pathname) ?? [];
  if (host) return { host: host.toLowerCase(), path: path || '/' };

  // A picture or request of a page that begins with "/" has lost its host: the page's address knows
  // it. A whole new page does not count, or no sign-in page could lead back to the app.
  if (headers['sec-fetch-dest'] === 'document' || !headers.referer) return undefined;
  const page = URL.canParse(headers.referer) && new URL(headers.referer);
  const [, pageHost] = (page && page.host === headers.host && served.exec(page.pathname)) || [];
  return pageHost ? { host: pageHost, path: pathname } : undefined;
}
