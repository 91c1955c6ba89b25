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

type SingleHookSource = [
  useConnection: () => RequestConnection,
  transform?: (connection: RequestConnection) => RequestConnection,
];
type TwoHookSource = [
  hooks: { useHost: () => Host; useAuthToken: () => AuthToken },
  transforms?: {
    processHost: (host: Host) => Host;
    processAuthToken: (authToken: AuthToken) => AuthToken;
  },
];

/** Creates a version of `useHttpRequest` that gets the host and the token from the given hooks. */
export function createUseApiRequestHook(...source: SingleHookSource | TwoHookSource) {
  const useConnection = createUseConnection(source);
  return function useApiRequest<Args extends unknown[], Result>(
    factory: HttpRequestFactory<Args, Result>,
  ) {
    return useHttpRequest(factory, useConnection());
  };
}

/** Creates a version of `useHttpRequestQuery` that gets the host and the token from the given hooks. */
export function createUseApiRequestQueryHook(...source: SingleHookSource | TwoHookSource) {
  const useConnection = createUseConnection(source);
  return function useApiRequestQuery<Args extends unknown[], Result, Data = Result>(
    factory: HttpRequestFactory<Args, Result>,
    options: HttpRequestQueryOptions<Args, Result, Data>,
  ) {
    const { host, authToken } = useConnection();
    return useHttpRequestQuery(factory, { ...options, host, authToken });
  };
}

const createUseConnection = (source: SingleHookSource | TwoHookSource) =>
  isSingleHook(source) ? createFromSingleHook(...source) : createFromTwoHooks(...source);

const isSingleHook = (source: SingleHookSource | TwoHookSource): source is SingleHookSource =>
  typeof source[0] === 'function';

const unchanged = <Value>(value: Value) => value;

function createFromSingleHook(...[useSource, transform = unchanged]: SingleHookSource) {
  return function useConnection() {
    const { host, authToken } = useSource();
    return useMemo(() => transform({ host, authToken }), [host, authToken]);
  };
}

function createFromTwoHooks(...[{ useHost, useAuthToken }, transforms]: TwoHookSource) {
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
