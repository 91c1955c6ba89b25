import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { AppFiles, notFound } from './app_files';
import { describeBody, readBody } from './bodies';
import { rootHost, tenantSuffix } from './configuration';
import { Control, type LoggedRequest } from './control';
import { createData, resetData } from './data/data';
import { destination, throughGateway } from './gateway';
import { card, html } from './html';
import { json, Refusal, Reply } from './replies';
import { Router, type ServiceRequest } from './router';
import { browserSignInRoutes } from './routes/browser_sign_in';
import { healthRoutes } from './routes/health';
import { organisationRoutes } from './routes/organisations';
import { sessionRoutes } from './routes/session';

type Options = {
  /** The folder of the built browser app; without one the service answers alone. */
  app?: string;
  /** Another free port is taken when this one is in use. 0 asks for any. */
  port?: number;
};

const isOwnHost = (host: string) => host === rootHost || `.${host}`.endsWith(tenantSuffix);

/** What is not known: a JSON refusal on the service's hosts, some web page anywhere else. */
function unknown({ method, host, path }: ServiceRequest) {
  if (isOwnHost(host) || method !== 'GET') return json(404, { error: 'Not found' });
  return card(
    { title: host },
    html`<h1>${host}</h1>
      <p class="soft">${path}</p>`,
  );
}

async function handle(router: Router, request: ServiceRequest): Promise<Reply> {
  const route = router.find(request.method, request.host, request.path);
  try {
    const answer = route
      ? await route.handler({ ...request, params: route.params })
      : unknown(request);
    return answer instanceof Reply ? answer : json(200, answer);
  } catch (error) {
    if (error instanceof Refusal) return json(error.status, error.value);
    console.error(`${request.method} https://${request.host}${request.path} failed:`, error);
    return json(500, { error: 'Something went wrong. Please try again.' });
  }
}

export async function startService({ app, port = 4600 }: Options = {}) {
  const data = createData();
  const control = new Control(() => resetData(data));
  const files = app ? new AppFiles(app) : undefined;

  const router = new Router();
  healthRoutes(router, control);
  sessionRoutes(router, data);
  organisationRoutes(router, data);
  browserSignInRoutes(router, data);

  /** Addresses that a page was just sent to on another host. */
  const followedRedirects = new Set<string>();

  async function answerHost(
    message: IncomingMessage,
    response: ServerResponse,
    { host, path }: { host: string; path: string },
  ) {
    const method = message.method ?? 'GET';
    const origin = `http://${message.headers.host}`;
    const { searchParams: query, search } = new URL(message.url ?? '/', origin);
    const headers = { ...message.headers };
    // For the browser all hosts are one, so it repeats the token after a redirect to another.
    if (followedRedirects.delete(`/_/${host}${path}${search}`)) delete headers.authorization;

    const body = await readBody(message);
    const entry: LoggedRequest = {
      method,
      host,
      path,
      query: Object.fromEntries(query),
      headers,
      body: describeBody(body),
    };
    control.log.push(entry);

    const fault = control.takeFault(entry);
    if (fault?.delay) await new Promise((resolve) => setTimeout(resolve, fault.delay));
    if (fault?.drop === 'request') return void response.destroy();

    let reply: Reply;
    if (fault?.text !== undefined) {
      reply = new Reply(fault.status ?? 200, { 'content-type': 'text/plain' }, fault.text);
    } else if (fault?.status !== undefined || fault?.json !== undefined) {
      reply = json(fault.status ?? 200, fault.json ?? {});
    } else {
      const request = { method, host, path, query, headers, body, params: {}, origin };
      reply = await handle(router, request);
    }
    if (fault?.drop === 'reply') return void response.destroy();

    entry.status = reply.status;
    const { location } = reply.headers;
    if (!location) return send(response, reply);
    const target = location.startsWith(`${origin}/`) ? location : throughGateway(location);
    if (target.startsWith('/_/') && !target.startsWith(`/_/${host}/`))
      followedRedirects.add(target);
    send(response, new Reply(reply.status, { ...reply.headers, location: target }));
  }

  const server = createServer(async (message, response) => {
    try {
      const pathname = new URL(message.url ?? '/', 'http://gateway').pathname;
      if (pathname.startsWith('/_control/')) {
        const body = await readBody(message);
        const answer = control.answer(message.method!, pathname.slice('/_control/'.length), body);
        return send(response, answer === undefined ? notFound : json(200, answer));
      }
      const target = destination(message);
      if (target) return await answerHost(message, response, target);
      const encodings = message.headers['accept-encoding']?.toString();
      send(response, (await files?.get(pathname, encodings)) ?? notFound);
    } catch (error) {
      // The other side went away, or sent what is no request at all.
      console.error(`A request could not be answered: ${(error as Error).message}`);
      response.destroy();
    }
  });

  const address = `http://localhost:${await listen(server, port)}`;
  return {
    address,
    control,
    close: () =>
      new Promise<void>((resolve) => {
        server.close(() => resolve());
        server.closeAllConnections();
      }),
  };
}

function send(response: ServerResponse, { status, headers, body }: Reply) {
  response.writeHead(status, { ...headers, 'content-length': Buffer.byteLength(body) }).end(body);
}

function listen(server: ReturnType<typeof createServer>, port: number): Promise<number> {
  return new Promise((resolve, reject) => {
    server.once('error', (error: NodeJS.ErrnoException) => {
      if (error.code !== 'EADDRINUSE' || port === 0) reject(error);
      else resolve(listen(server, port + 1));
    });
    server.listen(port, () => {
      server.removeAllListeners('error');
      resolve((server.address() as AddressInfo).port);
    });
  });
}
