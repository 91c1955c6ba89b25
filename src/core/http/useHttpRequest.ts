import {
  useQuery,
  type DefaultError,
  type QueryKey,
  type UseQueryOptions,
} from '@tanstack/react-query';
import { useCallback } from 'react';
import type { HttpRequestFactory } from './createHttpRequestFactory';
import { sendHttpRequest, type RequestConnection } from './sendHttpRequest';

/** Gives the operation that sends the factory's requests. It changes only with factory, host and token. */
export function useHttpRequest<Args extends unknown[], Result>(
  factory: HttpRequestFactory<Args, Result>,
  { host, authToken }: RequestConnection = {},
) {
  return useCallback(
    (...args: Args) => sendHttpRequest(() => factory(...args), { host, authToken }),
    [factory, host, authToken],
  );
}

export type HttpRequestQueryOptions<Args extends unknown[], Result, Data = Result> = Omit<
  UseQueryOptions<Result, DefaultError, Data, QueryKey>,
  'queryFn'
> &
  RequestConnection & { requestParams?: Args };

/** Runs the factory's request through the query cache, which also cancels it. */
export function useHttpRequestQuery<Args extends unknown[], Result, Data = Result>(
  factory: HttpRequestFactory<Args, Result>,
  { host, authToken, ...options }: HttpRequestQueryOptions<Args, Result, Data>,
) {
  const send = useHttpRequest(factory, { host, authToken });
  return useQuery({
    ...options,
    queryFn: ({ signal }) => {
      const request = send(...(options.requestParams ?? ([] as unknown as Args)));
      signal.addEventListener('abort', request.cancel);
      return request;
    },
  });
}
