import { toCamelCaseKeys } from '@/records/keyCase';
import { fetchAndRead, type FetchOptions } from '../connection/fetchAndRead';
import { hostUrl } from '../connection/hostUrl';
import { Refusal } from '../refusal';
import { withoutSecrets } from '../reporting/withoutSecrets';
import type { RestRequestData } from './createRestRequestData';
import { withLeadingSlash } from './VersionedPath';

export type ApiClientOptions = {
  /** Sent with every request. */
  injectedHeaders?: HeadersInit;
  logger?: (level: string, label: string, ...values: unknown[]) => void;
  useUnsecuredHttp?: boolean;
  apiVersion?: number;
};

type RequestArguments<Props> = undefined extends Props
  ? [props?: Props, fetchOptions?: FetchOptions]
  : [props: Props, fetchOptions?: FetchOptions];

const methodsWithBody = ['post', 'put', 'patch', 'delete'];

/** Sends requests created with `createRestRequestData` to one host. */
export class ApiClient {
  readonly scheme: 'http://' | 'https://';
  readonly host: string;
  readonly options: ApiClientOptions | undefined;

  constructor(host: string, options?: ApiClientOptions) {
    const usesHttp = host.startsWith('http://') && options?.useUnsecuredHttp !== false;
    this.options = usesHttp ? { ...options, useUnsecuredHttp: true } : options;
    this.scheme = this.options?.useUnsecuredHttp ? 'http://' : 'https://';
    this.host = host.replace(/^https?:\/\//, '').replace(/\/+$/, '');
  }

  get apiVersion(): number {
    return this.options?.apiVersion ?? 7;
  }

  async request<Props, Reply>(
    data: RestRequestData<Props, Reply>,
    ...[props, fetchOptions]: RequestArguments<NoInfer<Props>>
  ): Promise<Reply> {
    // When the user leaves a board, hundreds of queued requests can be cancelled at once. Preparing them all would freeze
    // the app for a moment.
    if (fetchOptions?.signal?.aborted) throw new Error('The request was cancelled');
    const url = this.getUrl(data, props as Props);
    const method = (data.method ?? 'get').toUpperCase();
    const headers = this.getHeaders(data, props as Props);
    const body = addBody(headers, data, props as Props);
    this.log('info', 'REST Request:', url.origin + url.pathname);
    this.log('info', '- Method:', method);
    this.log('info', '- Headers:', [...headers.keys()]);
    this.logContent('- Body:', body);

    const address = url.href.replace(/\/+$/, '');
    const { processResponse } = data;
    const request = { method, headers, body, ...fetchOptions };
    const reply = await fetchAndRead(address, request, (response) =>
      typeof processResponse === 'function'
        ? processResponse(response)
        : this.readJson(response, processResponse),
    );
    this.logContent('Reply:', reply);
    return reply as Reply;
  }

  readonly requestRestApi = this.request.bind(this);

  getRestRequestHostname<Props>(data: RestRequestData<Props, any>, props: Props): string {
    const hostname = evaluate(data.hostname, props);
    return hostname?.type === 'override' ? hostname.hostname : this.host;
  }

  getRestRequestPath<Props>(data: RestRequestData<Props, any>, props: Props): string {
    const path = evaluate(data.path, props);
    return typeof path === 'string' ? withLeadingSlash(path) : path.getPath(this.apiVersion);
  }

  combineHeaders(extraHeaders?: HeadersInit): Headers {
    const headers = new Headers(this.options?.injectedHeaders);
    new Headers(extraHeaders).forEach((value, name) => headers.append(name, value));
    return headers;
  }

  log(level: string, label: string, ...values: unknown[]) {
    this.options?.logger?.(level, label, ...values);
  }

  private logContent(label: string, content: unknown) {
    if (this.options?.logger)
      this.log('info', label, content instanceof FormData ? '(form)' : withoutSecrets(content));
  }

  private getUrl<Props>(data: RestRequestData<Props, any>, props: Props): URL {
    const host = this.getRestRequestHostname(data, props);
    const origin = host === this.host ? this.scheme + host : hostUrl(host);
    const url = new URL(origin + this.getRestRequestPath(data, props));
    for (const [name, value] of Object.entries(evaluate(data.searchParams, props) ?? {})) {
      if (value != null) url.searchParams.append(name, String(value));
    }
    return url;
  }

  private getHeaders<Props>(data: RestRequestData<Props, any>, props: Props): Headers {
    const headers = this.combineHeaders(evaluate(data.extraHeaders, props));
    const authorization = evaluate(data.authorization, props);
    if (authorization?.type === 'forceUnauthorized') headers.delete('Authorization');
    if (authorization?.type === 'manual') {
      headers.set('Authorization', authorization.Authorization);
    }
    return headers;
  }

  private async readJson(response: Response, preset = 'none'): Promise<unknown> {
    let value = await response.json();
    this.logContent('Response:', value);
    if (typeof value === 'string') value = this.readJsonInText(value);
    return preset === 'toCamelCaseKeys' ? toCamelCaseKeys(value) : value;
  }

  /**
   * Parses a response that is a JSON string. The string contains either more JSON or, if the request failed, an error
   * message.
   */
  private readJsonInText(text: string): unknown {
    try {
      return JSON.parse(text);
    } catch {
      this.logContent('Request failed:', text);
      throw new Refusal(text);
    }
  }
}

function evaluate<Props, Value>(value: Value | ((props: Props) => Value), props: Props): Value {
  return typeof value === 'function' ? (value as (props: Props) => Value)(props) : value;
}

function addBody<Props>(
  headers: Headers,
  { method = 'get', body: declaredBody }: RestRequestData<Props, any>,
  props: Props,
): BodyInit | undefined {
  const body = evaluate(declaredBody, props);
  if (!methodsWithBody.includes(method) || typeof body !== 'object') return body as BodyInit;

  const isForm = body instanceof FormData;
  headers.append('Content-Type', isForm ? 'multipart/form-data' : 'application/json');
  return isForm ? body : JSON.stringify(body);
}
