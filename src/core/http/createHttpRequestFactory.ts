import type { ZodType } from 'zod';

export type HttpEndpoint = { type: 'absolute'; url: string } | { type: 'relative'; path: string };

/** An address with its own scheme. */
export const absolute = (url: string): HttpEndpoint => ({ type: 'absolute', url });
/** A path on the host that the request is bound to. */
export const relative = (path: string): HttpEndpoint => ({ type: 'relative', path });

/** One request, as a factory makes it from the arguments of a call. */
export type HttpRequestSpec<Result> = {
  /** A text that begins with a scheme is absolute, any other a path. */
  endpoint: HttpEndpoint | string;
  /** POST when there is a body, else GET. */
  method?: string;
  bodyJson?: object;
  /** A ready body; `bodyJson` wins over it. */
  body?: BodyInit;
  /** Changes the parameters in place, or returns others in their place. The same holds for headers. */
  configureSearchParams?: (params: URLSearchParams) => URLSearchParams | void;
  configureHeaders?: (headers: Headers) => Headers | void;
  /** Reads the reply, whatever its status. */
  processResponse: ((response: Response) => Result | Promise<Result>) | ZodType<Result>;
};

export type HttpRequestFactory<Args extends unknown[], Result> = (
  ...args: Args
) => HttpRequestSpec<Result>;

export const createHttpRequestFactory = <Args extends unknown[], Result>(
  factory: HttpRequestFactory<Args, Result>,
) => factory;
