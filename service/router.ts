import type { IncomingHttpHeaders } from 'node:http';

export type ServiceRequest = {
  method: string;
  /** The real host to which the app sent the request, not the gateway's. */
  host: string;
  path: string;
  query: URLSearchParams;
  headers: IncomingHttpHeaders;
  /** The parsed JSON or form, or the text or bytes of any other body. Files in a form are `File` objects. */
  body: any;
  /** The values of the placeholders in the route's pattern, such as `id` in "/walls/{id}". */
  params: Record<string, string>;
  /** The gateway's own origin, which also serves the browser app. */
  origin: string;
  /** The access token of the web view's session, if one of the service's own pages sent the request. */
  pageToken?: string;
};

type Handler = (request: ServiceRequest) => unknown;
type Route = { method: string; host?: string; pattern: RegExp; handler: Handler };

/**
 * Converts a route's pattern to a regular expression. `*` matches one path segment, `{name}` captures a segment or a
 * part of it, `{1|7}` matches either text, and `**` at the end matches the rest of the path.
 */
function compile(pattern: string): RegExp {
  const source = pattern
    .replace(/[.+?^$()|[\]\\]/g, '\\$&')
    .replace(/\{([\w\\|]+\\\|\w+)\}/g, (_, choices) => `(?:${choices.replaceAll('\\|', '|')})`)
    .replace(/\*\*$/, '.*')
    .replace(/(?<!\.)\*/g, '[^/]+')
    .replace(/\{(\w+)\}/g, '(?<$1>[^/]+)');
  return new RegExp(`^${source}/?$`);
}

export function decode(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

const handlesMethod = (routeMethod: string, method: string) =>
  routeMethod === method || (routeMethod === 'GET' && method === 'HEAD');

/**
 * Finds the route of a request. Routes apply to every host, unless they are registered with `on(host)`. The first match
 * wins.
 */
export class Router {
  constructor(
    private routes: Route[] = [],
    private host?: string,
  ) {}

  on = (host: string) => new Router(this.routes, host);

  private add = (method: string) => (pattern: string, handler: Handler) => {
    this.routes.push({ method, host: this.host, pattern: compile(pattern), handler });
  };

  get = this.add('GET');
  post = this.add('POST');
  put = this.add('PUT');
  patch = this.add('PATCH');
  delete = this.add('DELETE');

  find(method: string, host: string, path: string) {
    for (const route of this.routes) {
      if (!handlesMethod(route.method, method) || (route.host && route.host !== host)) continue;
      const match = route.pattern.exec(path);
      if (!match) continue;
      const params = Object.fromEntries(
        Object.entries(match.groups ?? {}).map(([name, text]) => [name, decode(text)]),
      );
      return { handler: route.handler, params };
    }
    return undefined;
  }
}
