import { randomUUID } from 'node:crypto';
import type { IncomingHttpHeaders, IncomingMessage } from 'node:http';
import { getReferrerHost, throughGateway } from './gatewayUrls';
import { isOwnHost } from './configuration';

const tokenCookieName = 'corkel_page';
const browserCookieName = 'corkel_browser';

const cookieOf = ({ headers }: IncomingMessage, name: string) =>
  new RegExp(`\\b${name}=([\\w-]+)`).exec(headers.cookie ?? '')?.[1];

const isPageRequest = ({ headers }: IncomingMessage) =>
  ['iframe', 'document'].includes(String(headers['sec-fetch-dest']));

/**
 * Gives the browser app's iframes two abilities that native web views have: they can send headers with their first
 * request, and they stay signed in afterwards. The app sends the headers here just before it sets the iframe's URL.
 */
export class WebViews {
  /**
   * The headers for the next page request, by browser and URL, because two users can open the same board at the same
   * time.
   */
  private pendingHeaders = new Map<string, Record<string, string>>();

  /**
   * `POST /_web_view {url, headers}` stores the headers for the next page request to `url`. `DELETE /_web_view` signs
   * out all pages.
   */
  handle(message: IncomingMessage, body: any): { 'set-cookie': string } | undefined {
    const { method } = message;
    if (method === 'DELETE') return { 'set-cookie': `${tokenCookieName}=; Path=/_/; Max-Age=0` };
    if (method !== 'POST' || !URL.canParse(body?.url)) return undefined;
    const headers = Object.entries<string>(body.headers ?? {});
    const browser = cookieOf(message, browserCookieName) ?? randomUUID();
    this.pendingHeaders.set(
      browser + throughGateway(body.url),
      Object.fromEntries(headers.map(([name, value]) => [name.toLowerCase(), value])),
    );
    return { 'set-cookie': `${browserCookieName}=${browser}; Path=/; HttpOnly; SameSite=Strict` };
  }

  /** Returns the headers that a native web view would send with this request. */
  headersOf(message: IncomingMessage): IncomingHttpHeaders {
    const { cookie, ...headers } = message.headers;
    if (!isPageRequest(message)) return headers;
    const page = `${cookieOf(message, browserCookieName)}${message.url}`;
    const added = this.pendingHeaders.get(page);
    this.pendingHeaders.delete(page);
    return { ...headers, ...added };
  }

  /**
   * Returns the access token of the web view's session for requests from its pages. Requests from the app don't use
   * this session.
   */
  tokenOf(message: IncomingMessage, host: string): string | undefined {
    if (!isOwnHost(host) || !(isPageRequest(message) || getReferrerHost(message))) return undefined;
    return cookieOf(message, tokenCookieName);
  }

  /** Stores the first page's access token in a cookie so that the following pages are signed in, too. */
  cookieFor(message: IncomingMessage, { authorization }: IncomingHttpHeaders, host: string) {
    const [, token] = /^Bearer (\w+)$/.exec(authorization ?? '') ?? [];
    if (!token || !isPageRequest(message) || !isOwnHost(host)) return undefined;
    return { 'set-cookie': `${tokenCookieName}=${token}; Path=/_/; HttpOnly; SameSite=Strict` };
  }
}
