import { fetchAndRead, type FetchOptions } from '../connection/fetchAndRead';
import { hostUrl } from '../connection/hostUrl';
import { withLeadingSlash } from '../rest/VersionedPath';
import type { HttpEndpoint, HttpRequestSpec } from './createHttpRequestFactory';

export type RequestConnection = { host?: string | null; authToken?: string | null };

export type CancellableRequest<Result> = Promise<Result> & { cancel: () => void };

/** Sends a request that the caller can cancel. If `makeRequest` throws, the returned promise rejects. */
export function sendHttpRequest<Result>(
  makeRequest: () => HttpRequestSpec<Result>,
  connection: RequestConnection,
): CancellableRequest<Result> {
  const abort = new AbortController();
  const run = async () => {
    const request = makeRequest();
    const { processResponse } = request;
    return fetchAndRead(
      ...exchangeArguments(request, connection, abort.signal),
      async (response) =>
        typeof processResponse === 'function'
          ? processResponse(response)
          : processResponse.parse(await response.json()),
    );
  };
  return Object.assign(run(), { cancel: () => abort.abort() });
}

function exchangeArguments(
  request: HttpRequestSpec<unknown>,
  { host, authToken }: RequestConnection,
  signal: AbortSignal,
): [string, FetchOptions] {
  const url = new URL(getAddress(request.endpoint, host));
  const params = request.configureSearchParams?.(url.searchParams);
  if (params) url.search = params.toString();

  const body = request.bodyJson ? JSON.stringify(request.bodyJson) : request.body || undefined;
  const method = request.method ?? (body ? 'POST' : 'GET');
  if (body && (method === 'GET' || method === 'HEAD')) {
    throw new Error('GET and HEAD requests cannot have a body');
  }

  let headers = new Headers();
  if (authToken) headers.set('Authorization', `Bearer ${authToken}`);
  headers = request.configureHeaders?.(headers) ?? headers;
  if (request.bodyJson && !headers.has('Content-Type')) {
    headers.set('Content-Type', 'application/json');
  }
  return [url.href, { method, headers, body, signal }];
}

function getAddress(endpoint: HttpEndpoint | string, host?: string | null): string {
  if (typeof endpoint === 'string') {
    if (/^https?:\/\//.test(endpoint)) return endpoint;
    return getAddress({ type: 'relative', path: endpoint }, host);
  }
  if (endpoint.type === 'absolute') return endpoint.url;
  if (!host) throw new Error('Host is required for relative endpoints');
  return `${hostUrl(host)}${withLeadingSlash(endpoint.path)}`;
}
