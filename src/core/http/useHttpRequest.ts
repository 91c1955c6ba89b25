import {
  useQuery,
  type DefaultError,
  type QueryKey,
  type UseQueryOptions,
} from '@tanstack/react-query';
import { useCallback } from 'react';
import type { HttpRequestFactory } from './createHttpRequestFactory';
import { sendHttpRequest, type RequestConnection } from './sendHttpRequest';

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

/** Sends a request through React Query. Cancelling the query aborts the request. */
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
