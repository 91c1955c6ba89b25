import type { IncomingHttpHeaders, IncomingMessage, ServerResponse } from 'node:http';
import { throughGateway } from './gatewayUrls';
import { describeBody, readBody } from './requestBody';
import { isOwnHost } from './configuration';
import type { Control, Fault, LoggedRequest } from './control';
import { jsonReply, redirect, Refusal, Reply } from './replies';
import type { Router, ServiceRequest } from './router';
import type { WebViews } from './webViews';

function replyOf({ status, json: value, text, redirect: address }: Fault): Reply | undefined {
  if (address !== undefined) return redirect(address);
  if (text !== undefined) return new Reply(status ?? 200, { 'content-type': 'text/plain' }, text);
  if (status === undefined && value === undefined) return undefined;
  return jsonReply(status ?? 200, value ?? {});
}

async function callRoute(router: Router, request: ServiceRequest): Promise<Reply> {
  const { method, host, path } = request;
  try {
    const route = router.find(method, host, path);
    if (!route) return jsonReply(404, { error: 'Not found' });
    const result = await route.handler({ ...request, params: route.params });
    return result instanceof Reply ? result : jsonReply(200, result);
  } catch (error) {
    if (error instanceof Refusal) return jsonReply(error.status, error.value);
    console.error(`${method} https://${host}${path} failed:`, error);
    return jsonReply(500, { error: 'Something went wrong. Please try again.' });
  }
}

/**
 * The headers that a third-party host may receive after a redirect. All others could be secret, such as an access
 * token.
 */
const harmlessHeaders =
  /^(accept|cache|connection|content|cookie|host|if|kv-mobile|origin|pragma|range|referer|sec|user-agent|x-application-agent)/;

function removeSecretHeaders(headers: IncomingHttpHeaders) {
  for (const name of Object.keys(headers)) if (!harmlessHeaders.test(name)) delete headers[name];
}

/**
 * Whether to replace the URL in the `location` header with the gateway's. In other replies, this header is data for the
 * app and must stay a real URL.
 */
const isRedirect = ({ status }: Reply) => status >= 300 && status < 400;

/** Receives the requests for all hosts, logs them, simulates faults for tests, and calls the routes. */
export class Gateway {
  /** Redirects to third-party hosts that the browser hasn't followed yet. */
  private pendingRedirects = new Set<string>();

  constructor(
    private router: Router,
    private control: Control,
    private webViews: WebViews,
  ) {}

  async handle(
    message: IncomingMessage,
    response: ServerResponse,
    { host, path }: { host: string; path: string },
  ) {
    const method = message.method ?? 'GET';
    const origin = `http://${message.headers.host}`;
    const { searchParams: query } = new URL(message.url ?? '/', origin);
    const headers = this.webViews.headersOf(message);
    // After a redirect to a third-party host, a device doesn't send the secret headers again. The browser does, because
    // all hosts have the same origin behind the gateway, so remove them here.
    if (this.pendingRedirects.delete(message.url ?? '')) removeSecretHeaders(headers);

    let body = await readBody(message);
    const entry: LoggedRequest = {
      method,
      host,
      path,
      query: Object.fromEntries(query),
      headers,
      body: describeBody(body),
    };
    this.control.log.push(entry);

    const fault = this.control.consumeFault(entry);
    if (fault?.delay) await new Promise((resolve) => setTimeout(resolve, fault.delay));
    await fault?.until;
    if (fault?.drop === 'request') return void response.destroy();
    if (fault?.half && Buffer.isBuffer(body)) body = body.subarray(0, body.length / 2);
    const pageToken = this.webViews.tokenOf(message, host);
    const request = { method, host, path, query, headers, body, params: {}, origin, pageToken };
    const reply = (fault && replyOf(fault)) ?? (await callRoute(this.router, request));
    if (fault?.drop === 'reply') return void response.destroy();

    entry.status = reply.status;
    const cookie = this.webViews.cookieFor(message, headers, host);
    const { location: address } = reply.headers;
    const location =
      address && isRedirect(reply) && this.getRedirectLocation(address, host, origin);
    const more = { ...cookie, ...(location && { location }) };
    const complete = new Reply(reply.status, { ...reply.headers, ...more }, reply.body);
    send(response, complete, message.headers.range);
  }

  private getRedirectLocation(location: string, host: string, origin: string): string {
    const isApp = URL.canParse(location) && new URL(location).origin === origin;
    if (isApp) return location;
    const target = throughGateway(location);
    const next = URL.canParse(location) ? new URL(location).host : host;
    if (!isOwnHost(next)) this.pendingRedirects.add(target);
    return target;
  }
}

/** Sends a reply, or only the byte range that an audio or video player requests. */
export function send(response: ServerResponse, { status, headers, body }: Reply, range?: string) {
  const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(range ?? '') ?? [];
  if (status !== 200 || from === undefined || !Buffer.isBuffer(body)) {
    const length = Buffer.byteLength(body);
    return response.writeHead(status, { ...headers, 'content-length': length }).end(body);
  }
  const end = Math.min(body.length - 1, to ? Number(to) : Infinity);
  const part = body.subarray(Number(from), end + 1);
  const contentRange = `bytes ${from}-${end}/${body.length}`;
  return response
    .writeHead(206, { ...headers, 'content-range': contentRange, 'content-length': part.length })
    .end(part);
}
