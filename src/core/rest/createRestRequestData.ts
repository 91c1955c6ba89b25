import type { ZodType } from 'zod';
import type { VersionedPath } from './VersionedPath';

/** What a reader of replies is given: a status, and the body as JSON or as it came. */
export type RestResponse = Pick<Response, 'status' | 'statusText' | 'ok' | 'json' | 'text'>;

/** A value, or a function that makes it from the request's props. */
type From<Props, Value> = Value | ((props: Props) => Value);

type Authorization =
  { type: 'noop' } | { type: 'forceUnauthorized' } | { type: 'manual'; Authorization: string };

/** One request of the service, run by `ApiClient`. */
export type RestRequestData<Props = void, Reply = unknown> = {
  path: From<Props, string | VersionedPath>;
  method?: 'get' | 'post' | 'put' | 'patch' | 'delete' | 'head';
  /** Another host than the client's. */
  hostname?: From<Props, { type: 'default' } | { type: 'override'; hostname: string }>;
  /** Parameters that are absent or null are left out. */
  searchParams?: From<Props, Record<string, unknown>>;
  extraHeaders?: From<Props, HeadersInit>;
  authorization?: From<Props, Authorization>;
  body?: From<Props, object | string | null | undefined>;
  /** The status is nobody's business but this reader's: a refusal is a reply like any other. */
  processResponse?:
    'none' | 'toCamelCaseKeys' | ((response: RestResponse) => Reply | Promise<Reply>);
  /** These two only give their types. A request without a schema at hand names the types instead. */
  propsSchema?: ZodType<Props>;
  replySchema?: ZodType<Reply>;
};

export const createRestRequestData = <Props = void, Reply = unknown>(
  data: RestRequestData<Props, Reply>,
) => data;
