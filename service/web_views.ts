import { randomUUID } from 'node:crypto';
import type { IncomingHttpHeaders, IncomingMessage } from 'node:http';
import { pageHost, throughGateway } from './addresses';
import { isOwnHost } from './configuration';

const cookieName = 'corkel_page';
const browserCookieName = 'corkel_browser';

const cookieOf = ({ headers }: IncomingMessage, name: string) =>
  new RegExp(`\\b${name}=([\\w-]+)`).exec(headers.cookie ?? '')?.[1];

const isPageRequest = ({ headers }: IncomingMessage) =>
  ['iframe', 'document'].includes(String(headers['sec-fetch-dest']));

/**
 * What a native web view can do and a frame cannot: send headers with its first page, and stay signed
 * in from there on. The app leaves the headers here just before it sets the frame's address.
 */
export class WebViews {
  /** By browser and address: two people may open the same board in the same moment. */
  private waiting = new Map<string, Record<string, string>>();

  /** `POST /_web_view {url, headers}` before a page, `DELETE /_web_view` to end the pages' session. */
  answer(message: IncomingMessage, body: any): { 'set-cookie': string } | undefined {
    const { method } = message;
    if (method === 'DELETE') return { 'set-cookie': `${cookieName}=; Path=/_/; Max-Age=0` };
    if (method !== 'POST' || !URL.canParse(body?.url)) return undefined;
    const headers = Object.entries<string>(body.headers ?? {});
    const browser = cookieOf(message, browserCookieName) ?? randomUUID();
    this.waiting.set(
      browser + throughGateway(body.url),
      Object.fromEntries(headers.map(([name, value]) => [name.toLowerCase(), value])),
    );
    return { 'set-cookie': `${browserCookieName}=${browser}; Path=/; HttpOnly; SameSite=Strict` };
  }

  /** The request's headers as a native web view would have sent them. */
  headersOf(message: IncomingMessage): IncomingHttpHeaders {
    const { cookie, ...headers } = message.headers;
    if (!isPageRequest(message)) return headers;
    const page = `${cookieOf(message, browserCookieName)}${message.url}`;
    const added = this.waiting.get(page);
    this.waiting.delete(page);
    return { ...headers, ...added };
  }

  /** The token of the pages' session: it counts for what pages ask of the service, never for the app. */
  tokenOf(message: IncomingMessage, host: string): string | undefined {
    if (!isOwnHost(host) || !(isPageRequest(message) || pageHost(message))) return undefined;
    return cookieOf(message, cookieName);
  }

  /** Begins the session with the first page that was asked for with a token. */
  cookieFor(message: IncomingMessage, { authorization }: IncomingHttpHeaders, host: string) {
    const [, token] = /^Bearer (\w+)$/.exec(authorization ?? '') ?? [];
    if (!token || !isPageRequest(message) || !isOwnHost(host)) return undefined;
    return { 'set-cookie': `${cookieName}=${token}; Path=/_/; HttpOnly; SameSite=Strict` };
  }
}
