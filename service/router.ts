import type { IncomingHttpHeaders } from 'node:http';

export type ServiceRequest = {
  method: string;
  /** The host that the app meant to reach, and the rest of the address there. */
  host: string;
  path: string;
  query: URLSearchParams;
  headers: IncomingHttpHeaders;
  /** JSON as its value, forms as a record (their files as `File`s), other types as text or bytes. */
  body: any;
  /** The named pieces of the route's pattern. */
  params: Record<string, string>;
  /** Where the gateway itself is reached, which is also where the browser app lives. */
  origin: string;
  /** The session of the service's own pages in a web view, where one of them sent this. */
  pageToken?: string;
};

type Handler = (request: ServiceRequest) => unknown;
type Route = { method: string; host?: string; pattern: RegExp; handler: Handler };

/**
 * `*` stands for one path segment, `{name}` for a named piece of one, `{1|7}` for one of these texts, a final `**`
 * for any rest.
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

/** An escaped piece of an address, or the piece itself when its escapes are damaged. */
export function decode(piece: string): string {
  try {
    return decodeURIComponent(piece);
  } catch {
    return piece;
  }
}

/** Who only asks for the headers gets those of the whole. */
const answers = (routeMethod: string, method: string) =>
  routeMethod === method || (routeMethod === 'GET' && method === 'HEAD');

/** Routes answer for every host, unless they are registered with `on(host)`. The first match counts. */
export class Router {
  constructor(
    private routes: Route[] = [],
    private host?: string,
  ) {}

  on = (host: string) => new Router(this.routes, host);

  private add = (method: string) => (pattern: string, handler: Handler) => {
    this.routes.push({ method, host: this.host, pattern: compile(pattern), handler });
  };

  head = this.add('HEAD');
  get = this.add('GET');
  post = this.add('POST');
  put = this.add('PUT');
  patch = this.add('PATCH');
  delete = this.add('DELETE');

  find(method: string, host: string, path: string) {
    for (const route of this.routes) {
      if (!answers(route.method, method) || (route.host && route.host !== host)) continue;
      const match = route.pattern.exec(path);
      if (!match) continue;
      const params = Object.fromEntries(
        Object.entries(match.groups ?? {}).map(([name, piece]) => [name, decode(piece)]),
      );
      return { handler: route.handler, params };
    }
    return undefined;
  }
}
