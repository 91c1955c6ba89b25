import type { ZodType } from 'zod';
import type { VersionedPath } from './VersionedPath';

/** The parts of a response that `processResponse` can use. */
export type RestResponse = Pick<Response, 'status' | 'statusText' | 'ok' | 'json' | 'text'>;

type From<Props, Value> = Value | ((props: Props) => Value);

type Authorization =
  { type: 'noop' } | { type: 'forceUnauthorized' } | { type: 'manual'; Authorization: string };

/** A request to the service, sent by `ApiClient`. */
export type RestRequestData<Props = void, Reply = unknown> = {
  path: From<Props, string | VersionedPath>;
  method?: 'get' | 'post' | 'put' | 'patch' | 'delete' | 'head';
  hostname?: From<Props, { type: 'default' } | { type: 'override'; hostname: string }>;
  /** Parameters that are null or undefined are left out. */
  searchParams?: From<Props, Record<string, unknown>>;
  extraHeaders?: From<Props, HeadersInit>;
  authorization?: From<Props, Authorization>;
  body?: From<Props, object | string | null | undefined>;
  /** Also called for refusals and other responses with an error status. */
  processResponse?:
    'none' | 'toCamelCaseKeys' | ((response: RestResponse) => Reply | Promise<Reply>);
  /** These schemas only provide the types of `Props` and `Reply`. They don't validate anything. */
  propsSchema?: ZodType<Props>;
  replySchema?: ZodType<Reply>;
};

export const createRestRequestData = <Props = void, Reply = unknown>(
  data: RestRequestData<Props, Reply>,
) => data;
