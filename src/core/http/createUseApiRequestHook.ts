import { useMemo } from 'react';
import type { HttpRequestFactory } from './createHttpRequestFactory';
import type { RequestConnection } from './sendHttpRequest';
import {
  useHttpRequest,
  useHttpRequestQuery,
  type HttpRequestQueryOptions,
} from './useHttpRequest';

type Host = RequestConnection['host'];
type AuthToken = RequestConnection['authToken'];

type WholeSource = [
  useConnection: () => RequestConnection,
  transform?: (connection: RequestConnection) => RequestConnection,
];
type HalvedSource = [
  hooks: { useHost: () => Host; useAuthToken: () => AuthToken },
  transforms?: {
    processHost: (host: Host) => Host;
    processAuthToken: (authToken: AuthToken) => AuthToken;
  },
];

/** Makes a `useHttpRequest` that finds its connection itself. */
export function createUseApiRequestHook(...source: WholeSource | HalvedSource) {
  const useConnection = createUseConnection(source);
  return function useApiRequest<Args extends unknown[], Result>(
    factory: HttpRequestFactory<Args, Result>,
  ) {
    return useHttpRequest(factory, useConnection());
  };
}

/** Makes a `useHttpRequestQuery` that finds its connection itself. */
export function createUseApiRequestQueryHook(...source: WholeSource | HalvedSource) {
  const useConnection = createUseConnection(source);
  return function useApiRequestQuery<Args extends unknown[], Result, Data = Result>(
    factory: HttpRequestFactory<Args, Result>,
    options: HttpRequestQueryOptions<Args, Result, Data>,
  ) {
    const { host, authToken } = useConnection();
    return useHttpRequestQuery(factory, { ...options, host, authToken });
  };
}

const createUseConnection = (source: WholeSource | HalvedSource) =>
  isWhole(source) ? createFromWhole(...source) : createFromHalves(...source);

const isWhole = (source: WholeSource | HalvedSource): source is WholeSource =>
  typeof source[0] === 'function';

const unchanged = <Value>(value: Value) => value;

function createFromWhole(...[useSource, transform = unchanged]: WholeSource) {
  return function useConnection() {
    const { host, authToken } = useSource();
    return useMemo(() => transform({ host, authToken }), [host, authToken]);
  };
}

function createFromHalves(...[{ useHost, useAuthToken }, transforms]: HalvedSource) {
  const { processHost = unchanged, processAuthToken = unchanged } = transforms ?? {};
  return function useConnection() {
    const host = useHost();
    const authToken = useAuthToken();
    return {
      host: useMemo(() => processHost(host), [host]),
      authToken: useMemo(() => processAuthToken(authToken), [authToken]),
    };
  };
}
