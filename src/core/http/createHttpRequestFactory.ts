import type { ZodType } from 'zod';

export type HttpEndpoint = { type: 'absolute'; url: string } | { type: 'relative'; path: string };

export const absolute = (url: string): HttpEndpoint => ({ type: 'absolute', url });
/** For a path without a host, such as "/walls". `sendHttpRequest` adds the host. */
export const relative = (path: string): HttpEndpoint => ({ type: 'relative', path });

export type HttpRequestSpec<Result> = {
  /** A string is absolute if it starts with `http://` or `https://`, and a path otherwise. */
  endpoint: HttpEndpoint | string;
  /** Defaults to POST with a body, and to GET without one. */
  method?: string;
  bodyJson?: object;
  /** A body that is sent unchanged. Ignored if `bodyJson` is set. */
  body?: BodyInit;
  /** Changes the URL's parameters in place, or returns new ones. */
  configureSearchParams?: (params: URLSearchParams) => URLSearchParams | void;
  /** Changes the headers in place, or returns new ones. */
  configureHeaders?: (headers: Headers) => Headers | void;
  /** Also called for responses with an error status. */
  processResponse: ((response: Response) => Result | Promise<Result>) | ZodType<Result>;
};

export type HttpRequestFactory<Args extends unknown[], Result> = (
  ...args: Args
) => HttpRequestSpec<Result>;

export const createHttpRequestFactory = <Args extends unknown[], Result>(
  factory: HttpRequestFactory<Args, Result>,
) => factory;
