/*
 * Gives test files a real service on a free port, with helpers to send requests and sign in. The
 * returned object is empty at first and filled by a hook, so tests can hold on to it from the
 * start. Tokens are cached per username and dropped at each reset. For tests of the app's own
 * code, global fetch is replaced so that its requests reach the same service.
 */
import { ApiClient } from '@/core/rest/ApiClient';
import { appIds, appSecret, rootHost } from './configuration';
import { seedPassword } from './data/users';
import { startService } from './service';

type Options = {
  /** The username of the signed-in user. */
  as?: string;
  host?: string;
  method?: string;
  body?: unknown;
  headers?: Record<string, string>;
};

/** Starts one service for each test file and resets it before each test. */
export function startTestService() {
  const service = {} as Awaited<ReturnType<typeof startService>>;
  const tokens = new Map<string, string>();
  beforeAll(async () => {
    // Port 0 picks a free port, so test files that run in parallel don't collide. Assigning into
    // the existing object keeps earlier references valid.
    Object.assign(service, await startService({ port: 0 }));
  });
  beforeEach(() => {
    // The cached tokens belong to the state before the reset, so they go with it and the next send
    // signs in again.
    service.control.reset();
    tokens.clear();
  });
  // The arrow function delays the lookup, because close doesn't exist yet when this line runs.
  afterAll(() => service.close());

  const at = (path: string, host = rootHost) => `${service.address}/_/${host}${path}`;

  async function send(path: string, { as, host, method, body, headers }: Options = {}) {
    // Signs in on first use. The login request itself has no user, so the two functions don't call
    // each other endlessly.
    const token = as && (tokens.get(as) ?? (await signIn(as)));
    // Forms go to fetch unchanged, and fetch sets their content type, including the multipart
    // boundary. Any other body is sent as JSON.
    const isForm = body instanceof FormData || body instanceof URLSearchParams;
    return fetch(at(path, host), {
      method: method ?? (body === undefined ? 'GET' : 'POST'),
      redirect: 'manual',
      body: isForm || body === undefined ? (body as FormData) : JSON.stringify(body),
      headers: {
        ...(token && { authorization: `Bearer ${token}` }),
        ...(body !== undefined && !isForm && { 'content-type': 'application/json' }),
        ...headers,
      },
    });
  }
  // Parses the body whatever the status is, so tests can compare error replies as well.
  const fetchJson = async (path: string, options?: Options): Promise<any> =>
    (await send(path, options)).json();

  async function signIn(username: string): Promise<string> {
    const user = { email: username, password: seedPassword, tenant_id: 1 };
    const { access_token: token } = await fetchJson('/api/auth/app_login', {
      body: { ...registeredApp, ...user, expiry: Date.now() + 60_000 },
    });
    tokens.set(username, token);
    return token;
  }

  return Object.assign(service, { at, send, fetchJson, signIn });
}

/** Sends all of the app's requests through the gateway, as a development build does. */
export function sendRequestsThroughGateway(service: ReturnType<typeof startTestService>) {
  // Kept for two reasons: the replacement calls it, which avoids endless recursion, and the last
  // hook restores it.
  const originalFetch = globalThis.fetch;
  beforeAll(() => {
    globalThis.fetch = (address, options) => {
      if (!/^https?:/.test(String(address))) return originalFetch(address, options);
      const { host, pathname, search } = new URL(String(address));
      const isLocal = host === new URL(service.address).host;
      return originalFetch(
        isLocal ? String(address) : service.at(pathname + search, host),
        options,
      );
    };
  });
  afterAll(() => {
    globalThis.fetch = originalFetch;
  });
}

/** Returns a function that signs a user in and creates an API client so that tests can send the app's own requests. */
export function createClientFactory(service: ReturnType<typeof startTestService>) {
  // Registers hooks, so the factory has to be created at the top of a test file or in a describe
  // block, not inside a test.
  sendRequestsThroughGateway(service);
  return async (username: string) => {
    // The token is fixed when the client is created. Each test needs its own client, because the
    // service is reset in between.
    const Authorization = `Bearer ${await service.signIn(username)}`;
    return new ApiClient(rootHost, { injectedHeaders: { Authorization } });
  };
}

export const registeredApp = { client_id: appIds[0]!, client_secret: appSecret };
